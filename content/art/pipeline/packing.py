"""Fits rectangles onto pages with as little room between them as can be found quickly."""
import itertools
import math

PAGE = 2048
_ORDERS = (lambda width, height: (height, width)), (lambda width, height: width * height)


def _fill(waiting, page_width):
    """One page, from the top down: its highest gap takes the first of waiting that fits. Removes what it places."""
    page, skyline = {}, [(page_width, 0)]  # runs of columns: how many, and their first free row
    while waiting:
        i, (gap, y) = min(enumerate(skyline), key=lambda run: run[1][1])
        fitting = next((item for item in waiting if item[1] <= gap and y + item[2] <= PAGE), None)
        if fitting:
            waiting.remove(fitting)
            key, width, height = fitting
            page[key] = sum(columns for columns, _ in skyline[:i]), y, width, height
            skyline[i:i + 1] = (width, y + height), (gap - width, y)
        elif len(skyline) > 1:  # the gap is given up
            skyline[i] = gap, min(row for _, row in skyline[max(i - 1, 0):i + 2] if row > y)
        else:
            break
        skyline = [(sum(columns for columns, _ in runs), row)
                   for row, runs in itertools.groupby((run for run in skyline if run[0]), lambda run: run[1])]
    return page


def extent(page):
    return max(x + width for x, _, width, _ in page.values()), max(y + height for _, y, _, height in page.values())


def pack(sizes):
    """Pages, each {key: (x, y, width, height)}: as few as can be, and of those the smallest."""
    items = [(key, *size) for key, size in sizes.items()]

    def pages(order, width):
        waiting = sorted(items, key=lambda item: order(*item[1:]), reverse=True)
        while waiting:
            yield _fill(waiting, width)

    widest = max(width for width, _ in sizes.values())
    step = max(len(sizes) // 10, 8)  # many small things fill any width well, and take long to try
    return min((list(pages(order, width)) for order in _ORDERS for width in (*range(PAGE, widest, -step), widest)),
               key=lambda tried: (len(tried), sum(math.prod(extent(page)) for page in tried)))
