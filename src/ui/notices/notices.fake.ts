import { isValidElement } from 'react';
import { toast } from 'react-toastify';
import { vi } from 'vitest';
import type { ToastieMessageProps } from './ToastieMessage';

interface Notice {
  kind: 'success' | 'warning' | 'error' | 'info';
  message: string;
}

let raised: Notice[] = [];

/** Collects the notices of a test in place of showing them. The list is empty again after each call. */
export function takeNotices() {
  const notices = raised;
  raised = [];
  return notices;
}

for (const kind of ['success', 'warning', 'error', 'info'] as const) {
  vi.spyOn(toast, kind).mockImplementation((content) => {
    const message = isValidElement<ToastieMessageProps>(content) ? content.props.message : String(content);
    raised.push({ kind, message });
    return raised.length;
  });
}
