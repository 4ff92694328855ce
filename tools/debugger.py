"""Shows the engine's types as what they hold.

gdb:  source tools/debugger.py
lldb: command script import tools/debugger.py
"""
import itertools
import re

try:
    import gdb
except ImportError:
    gdb = None
    import lldb

if gdb:
    def member(value, name): return value[name]
    def base(value): return value.cast(value.type.fields()[0].type)
    def pointee(pointer): return pointer.dereference()
    def actual(pointer): return pointer.cast(pointer.dynamic_type)
    def cast(pointer, name): return pointer.cast(gdb.lookup_type(name).pointer())
    def entries(vector): return (entry for _, entry in gdb.default_visualizer(vector).children())
    def number(value): return int(value)
    def text(value): return value.format_string()
    def type_name(value): return value.type.strip_typedefs().name or ''
else:
    def member(value, name): return value.GetNonSyntheticValue().GetChildMemberWithName(name)
    def base(value): return value.GetNonSyntheticValue().GetChildAtIndex(0)
    def pointee(pointer): return pointer.Dereference()
    def actual(pointer): return pointer.GetDynamicValue(lldb.eDynamicDontRunTarget)
    def cast(pointer, name): return pointer.Cast(pointer.target.FindFirstType(name).GetPointerType())
    def number(value): return value.GetValueAsSigned()
    def text(value): return value.GetSummary() or value.GetValue()

    def type_name(value):
        kind = value.GetType()
        kind = kind.GetDereferencedType() if kind.IsReferenceType() else kind
        return kind.GetCanonicalType().GetUnqualifiedType().GetName()

    def entries(vector):
        vector.SetPreferSyntheticValue(True)
        return (vector.GetChildAtIndex(i) for i in range(vector.GetNumChildren()))


def numbered(values): return ((f'[{i}]', value) for i, value in enumerate(values))


def keyed(pairs): return ((f'[{text(member(pair, "first"))}]', member(pair, 'second')) for pair in entries(pairs))


# Each of these answers with a text and with named parts.
def ref(value):
    life, turn = member(value, '_life'), number(member(value, '_turn'))
    if not number(life) or number(member(life, 'birth')) != number(member(value, '_birth')):
        return 'none', ()
    if turn not in (0, number(member(life, 'turn'))):
        return 'none', ()
    it = actual(member(life, 'owner'))
    return type_name(pointee(it)), [('it', it)]


def later(value):
    state = pointee(member(member(value, '_state'), '_M_ptr'))
    if number(member(state, 'isHere')):
        return 'here', [('value', member(state, 'value'))]
    return 'lost' if number(member(state, 'isLost')) else 'to come', ()


def live(value):
    return '', numbered(pointee(member(entry, '_M_ptr')) for entry in entries(member(value, '_entries')))


def node(value):
    kinds = 'null object array string boolean number_integer number_unsigned number_float'.split()
    kind = kinds[number(member(value, 'm_type'))]
    if kind == 'null':
        return kind, ()
    held = member(member(value, 'm_value'), kind)
    if kind == 'object':
        return '', keyed(base(pointee(held)))
    if kind == 'array':
        return '', numbered(entries(pointee(held)))
    return text(pointee(held) if kind == 'string' else held), ()


RULES = {
    '^Ref<.*>$': ref,
    '^Later<.*>$': later,
    '^Live<.*>$': live,
    '^Map<.*>$': lambda value: ('', keyed(member(value, '_entries'))),
    '^Json$': lambda value: node(pointee(cast(member(value, '_node'), 'Node'))),
    '^nlohmann::[a-z0-9_:]*basic_json<.*>$': node,
}


class Held:
    """What a debugger asks about one value."""

    def __init__(self, value, *_):
        self.value = value
        self.update()

    def update(self):
        rule = next(rule for name, rule in RULES.items() if re.match(name, type_name(self.value)))
        self.text, parts = rule(self.value)
        self.parts = list(itertools.islice(parts, 1000))  # one that is not made yet may claim billions

    # gdb
    def to_string(self): return self.text or (None if self.parts else '{}')
    def children(self): return iter(self.parts)

    # lldb
    def num_children(self): return len(self.parts)
    def get_child_at_index(self, index): return self.parts[index][1].Clone(self.parts[index][0])


def held(value):
    if value.type.code == gdb.TYPE_CODE_REF:
        value = value.referenced_value()
    return Held(value) if any(re.match(name, type_name(value)) for name in RULES) else None


def summary(value, _): return Held(value.GetNonSyntheticValue()).text


def __lldb_init_module(debugger, _):
    for name in RULES:
        debugger.HandleCommand(f'type synthetic add -x "{name}" -l debugger.Held')
        debugger.HandleCommand(f'type summary add -e -x "{name}" -F debugger.summary')


if gdb:
    gdb.pretty_printers.append(held)
