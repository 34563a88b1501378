/*
 * Finds the slider measures of a primitive kind by reflection, and reads or writes them on any
 * object of that kind. Of searches a type on first use and answers later calls from the cache. An
 * instance holds the field but no measures, so it can be shared.
 */
using System.Collections.Concurrent;
using System.Reflection;

/// <summary>One measure of a kind of primitive, for code that treats all kinds alike.</summary>
public sealed class SliderField
{
    private static readonly ConcurrentDictionary<Type, SliderField[]> ByKind = [];

    private readonly FieldInfo _field;

    private SliderField(FieldInfo field) => (_field, Slider) = (field, field.GetCustomAttribute<SliderAttribute>()!);

    public string Name => _field.Name;

    public SliderAttribute Slider { get; }

    /// <summary>In the order of their declaration.</summary>
    public static IReadOnlyList<SliderField> Of(Type kind) => ByKind.GetOrAdd(kind, Find);

    /// <summary>
    /// The cast needs an exact float, which Find ensures by skipping fields of other types.
    /// </summary>
    public float Read(PrimitiveParams parameters) => (float)_field.GetValue(parameters)!;

    public void Write(PrimitiveParams parameters, float value) => _field.SetValue(parameters, value);

    /// <summary>
    /// GetFields promises no order, so the metadata token is used to sort by declaration.
    /// </summary>
    private static SliderField[] Find(Type kind) =>
    [
        .. kind.GetFields(BindingFlags.Public | BindingFlags.Instance)
            .Where(field => field.FieldType == typeof(float) && field.IsDefined(typeof(SliderAttribute)))
            .OrderBy(field => field.MetadataToken)
            .Select(field => new SliderField(field)),
    ];
}
