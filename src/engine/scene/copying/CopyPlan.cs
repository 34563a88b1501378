namespace Tarnwick.Engine;

using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

/// <summary>
/// How instances of one type are copied, compiled once. A class with a parameterless constructor is made anew and given its
/// public fields, publicly settable automatic properties and authored fields. Of a struct or any other class, all fields are copied.
/// Subscribers are never copied: of delegates, only authored ones come along.
/// </summary>
internal sealed class CopyPlan
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Lazy, so that two threads never compile the same plan and throw one away.</summary>
    private static readonly ConcurrentDictionary<Type, Lazy<CopyPlan>> Plans = [];

    private static readonly Dictionary<Type, string> AddingMethods = new()
    {
        [typeof(List<>)] = "Add",
        [typeof(HashSet<>)] = "Add",
        [typeof(Queue<>)] = "Enqueue",
        [typeof(Stack<>)] = "Push",
        [typeof(Dictionary<,>)] = "Add",
        [typeof(OrderedDictionary<,>)] = "Add",
    };

    private readonly Type _type;
    private readonly bool _isConstructed;
    private readonly List<Type> _deepFieldTypes = [];

    private CopyPlan(Type type)
    {
        _type = type;
        _isConstructed = !type.IsValueType && type.GetConstructor(Declared, Type.EmptyTypes) is not null;
        if (type.IsGenericType && AddingMethods.TryGetValue(type.GetGenericTypeDefinition(), out string? adding))
        {
            MethodInfo? add = type.GetMethod(adding);
            Fill = (from, to, copier) => copier.CopyItems(from, to, add);
            return;
        }

        IsShared = NeedsNoCopy(type)
            || (!type.IsArray && !type.IsValueType && type.Namespace?.StartsWith("System", StringComparison.Ordinal) == true);
        HasItemsToCopy = type.IsSZArray && !NeedsNoCopy(type.GetElementType()!);
        Fill = IsShared || type.IsArray ? static (_, _, _) => { } : Compile();
    }

    public bool IsShared { get; }

    /// <summary>For an array: whether a shallow clone is not enough.</summary>
    public bool HasItemsToCopy { get; }

    public Action<object, object, TreeCopier> Fill { get; }

    /// <summary>May be called on any thread.</summary>
    public static CopyPlan For(Type type) => Plans.GetOrAdd(type, static type => new(() => new CopyPlan(type))).Value;

    /// <summary>Makes the plans of a type, and of all that its copied fields are declared to hold. May be called on any thread.</summary>
    public static void Prepare(Type type)
    {
        if (type.IsAbstract || NeedsNoCopy(type) || Plans.ContainsKey(type))
            return;

        CopyPlan plan = For(type);
        IEnumerable<Type> held = type.IsArray ? [type.GetElementType()!] : type.GetGenericArguments().Concat(plan._deepFieldTypes);
        foreach (Type inner in held.Where(inner => !inner.IsSubclassOf(typeof(SceneElement))))
            Prepare(inner);
    }

    /// <summary>Whether a value of this declared type can simply be assigned.</summary>
    public static bool NeedsNoCopy(Type type)
    {
        if (type.IsValueType)
            return type.IsPrimitive || type.IsEnum || type.GetFields(Declared).All(field => NeedsNoCopy(field.FieldType));

        return type == typeof(string) || IsDelegate(type)
            || (!type.IsSubclassOf(typeof(SceneElement)) && (IsMarkedShared(type) || type.GetInterfaces().Any(IsMarkedShared)));
    }

    public object CreateBlank(object original) => _type.IsValueType ? RuntimeHelpers.GetObjectValue(original)
        : _isConstructed ? Activator.CreateInstance(_type, nonPublic: true)!
        : original is Component
            ? throw new InvalidOperationException($"{_type.Name} cannot be copied: it has no parameterless constructor.")
        : RuntimeHelpers.GetUninitializedObject(_type);

    private static bool IsMarkedShared(MemberInfo member) => member.IsDefined(typeof(SharedAttribute), inherit: true);

    private static bool IsDelegate(Type type) => type.IsAssignableTo(typeof(Delegate));

    private static bool BacksSettableProperty(FieldInfo field) =>
        field.Name.EndsWith(">k__BackingField", StringComparison.Ordinal)
        && field.DeclaringType!.GetProperty(field.Name[1..field.Name.IndexOf('>')], Declared)?.GetSetMethod() is not null;

    private bool IsCopied(FieldInfo field)
    {
        if (field.IsDefined(typeof(NotCopiedAttribute)) || field.FieldType.IsDefined(typeof(NotCopiedAttribute)))
            return false;
        if (field.IsDefined(typeof(AuthoredAttribute)))
            return true;
        if (!_isConstructed)
            return field.DeclaringType!.GetEvent(field.Name, Declared) is null;

        return !IsDelegate(field.FieldType) && (field.IsPublic || BacksSettableProperty(field));
    }

    // Emitted rather than built as an expression, since expressions cannot write read-only fields.
    private Action<object, object, TreeCopier> Compile()
    {
        // A method without an owner is compiled here, on this thread. With one, that would wait for its first call.
        var method = new DynamicMethod(
            $"Copy{_type.Name}", null, [typeof(object), typeof(object), typeof(TreeCopier)], restrictedSkipVisibility: true);
        ILGenerator code = method.GetILGenerator();
        OpCode open = _type.IsValueType ? OpCodes.Unbox : OpCodes.Castclass;

        foreach (FieldInfo field in _type.Lineage(below: typeof(Component)).SelectMany(owner => owner.GetFields(Declared)).Where(IsCopied))
        {
            bool isDeep = !NeedsNoCopy(field.FieldType) && !IsMarkedShared(field);
            code.Emit(OpCodes.Ldarg_1);
            code.Emit(open, _type);
            if (isDeep)
                code.Emit(OpCodes.Ldarg_2);

            code.Emit(OpCodes.Ldarg_0);
            code.Emit(open, _type);
            code.Emit(OpCodes.Ldfld, field);
            if (isDeep)
            {
                _deepFieldTypes.Add(field.FieldType);
                code.Emit(OpCodes.Box, field.FieldType);
                code.Emit(OpCodes.Call, typeof(TreeCopier).GetMethod(nameof(TreeCopier.CopyValue))!);
                code.Emit(OpCodes.Unbox_Any, field.FieldType);
            }

            code.Emit(OpCodes.Stfld, field);
        }

        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object, object, TreeCopier>>();
    }
}
