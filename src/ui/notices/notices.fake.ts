import { isValidElement, type ReactNode } from 'react';
import { toast } from 'react-toastify';
import { vi } from 'vitest';
import type { ToastieMessageProps } from './ToastieMessage';

interface Notice {
  kind: 'success' | 'warning' | 'error' | 'info';
  message: string;
  /** What follows the message, if anything does. */
  content?: ReactNode;
}

let raised: Notice[] = [];

/** Collects the notices of a test in place of showing them. The list is empty again after each call. */
export function takeNotices() {
  const notices = raised;
  raised = [];
  return notices;
}

/** As texts like "error: The disk is full". */
export const takeNoticeTexts = () => takeNotices().map(({ kind, message }) => `${kind}: ${message}`);

for (const kind of ['success', 'warning', 'error', 'info'] as const) {
  vi.spyOn(toast, kind).mockImplementation((shown) => {
    const { message, content } = isValidElement<ToastieMessageProps>(shown) ? shown.props : { message: String(shown) };
    raised.push({ kind, message, content });
    return raised.length;
  });
}
