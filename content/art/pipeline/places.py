"""Where the build reads and writes."""
import os
from pathlib import Path

ROOT = Path(__file__).resolve().parents[3]
SOURCES = ROOT / 'content'
CONTENT = ROOT / 'build/content'
ATLASES = CONTENT / 'atlas'
STAMPS = ROOT / 'build/art'
SHEETS = ROOT / 'build/sheets'
CACHE = Path(os.environ.get('XDG_CACHE_HOME') or Path.home() / '.cache') / 'lords-march/art'


def write(path, data):
    """Writes a file whole or not at all, so that builds may run side by side; leaves it alone if it is the same."""
    if path.exists() and path.read_bytes() == data:
        return
    path.parent.mkdir(parents=True, exist_ok=True)
    draft = path.with_name(f'.{path.name}.{os.urandom(6).hex()}')
    draft.write_bytes(data)
    draft.replace(path)
