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

most_parts = 1000  # what is not made yet may claim billions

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
    def type_name(value): return value.GetType().GetCanonicalType().GetName()

    def entries(vector):
        vector.SetPreferSyntheticValue(True)
        return (vector.GetChildAtIndex(i) for i in range(vector.GetNumChildren()))


def named(values):
    return ((f'[{index}]', value) for index, value in enumerate(values))


def pairs(vector):
    return ((f'[{text(member(pair, "first"))}]', member(pair, 'second')) for pair in entries(vector))


# Each answers with a text and the named parts.
def ref(value):
    life, birth, turn = (member(value, name) for name in ('_life', '_birth', '_turn'))
    if not number(life) or number(birth) != number(member(life, 'birth')):
        return 'none', ()
    if number(turn) not in (0, number(member(life, 'turn'))):
        return 'none', ()
    it = actual(member(life, 'owner'))
    return type_name(pointee(it)), [('it', it)]


def later(value):
    state = pointee(member(member(value, '_state'), '_M_ptr'))
    if number(member(state, 'isHere')):
        return 'here', [('value', member(state, 'value'))]
    return 'lost' if number(member(state, 'isLost')) else 'to come', ()


def live(value):
    return '', named(pointee(member(entry, '_M_ptr')) for entry in entries(member(value, '_entries')))


def json(value):
    return node(pointee(cast(member(value, '_node'), 'Node')))


def node(value):
    kinds = 'null object array string boolean number_integer number_unsigned number_float'.split()
    kind = kinds[number(member(value, 'm_type'))]
    if kind == 'null':
        return kind, ()
    held = member(member(value, 'm_value'), kind)
    if kind == 'object':
        return '', pairs(base(pointee(held)))
    if kind == 'array':
        return '', named(entries(pointee(held)))
    return text(pointee(held) if kind == 'string' else held), ()


RULES = {
    '^Ref<.*>$': ref,
    '^Later<.*>$': later,
    '^Live<.*>$': live,
    '^Map<.*>$': lambda value: ('', pairs(member(value, '_entries'))),
    '^Json$': json,
    '^nlohmann::[a-z0-9_:]*basic_json<.*>$': node,
}


def rule_of(value):
    return next((rule for name, rule in RULES.items() if re.match(name, type_name(value))), None)


class Held:
    """What both debuggers ask."""

    def __init__(self, value, *_):
        self.value = value
        self.update()

    def update(self):
        self.text, parts = rule_of(self.value)(self.value)
        self.parts = list(itertools.islice(parts, most_parts))

    # gdb
    def to_string(self): return self.text or (None if self.parts else '{}')
    def children(self): return iter(self.parts)

    # lldb
    def num_children(self): return len(self.parts)
    def get_child_at_index(self, index): return self.parts[index][1].Clone(self.parts[index][0])


if gdb:
    def held(value):
        if value.type.code == gdb.TYPE_CODE_REF:
            value = value.referenced_value()
        return Held(value) if rule_of(value) else None
    gdb.pretty_printers.append(held)


def summary(value, _):
    return Held(value.GetNonSyntheticValue()).text


def __lldb_init_module(debugger, _):
    for name in RULES:
        debugger.HandleCommand(f'type synthetic add -x "{name}" -l debugger.Held')
        debugger.HandleCommand(f'type summary add -e -x "{name}" -F debugger.summary')
