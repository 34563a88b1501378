/*
 * Copies in two passes that share one map from originals to copies. CopyStructure first builds
 * each object with its transform and blank components and enters them in _copies; then the plans
 * fill the components' fields. A plan's Fill hands fields that need more than assignment to
 * CopyValue, which makes what it meets for the first time and fills it through its own plan, so
 * the two recurse until only known or shared values remain.
 */
namespace Tarnwick.Engine;

using System.Collections;
using System.Reflection;

/// <summary>
/// Makes one deep copy of an object tree. References to things inside the tree lead to their copies; references to things
/// outside it, to assets and to <see cref="SharedAttribute">shared</see> classes stay as they are.
/// </summary>
internal sealed class TreeCopier
{
    /// <summary>
    /// Compared by identity, so two equal records stay two, and one held twice stays one.
    /// </summary>
    private readonly Dictionary<object, object> _copies = new(ReferenceEqualityComparer.Instance);
    private readonly List<(Component Original, Component Copy)> _components = [];

    /// <summary>The copy is dormant and has no parent.</summary>
    public static SceneObject Copy(SceneObject original)
    {
        var copier = new TreeCopier();
        SceneObject root = copier.CopyStructure(original, null);
        // Waits until the whole tree stands, since a field may refer to a component further down,
        // which CopyValue would otherwise take for an outside one.
        foreach ((Component from, Component to) in copier._components)
            CopyPlan.For(from.GetType()).Fill(from, to, copier);
        return root;
    }

    public object? CopyValue(object? value)
    {
        if (value is null)
            return null;
        if (_copies.TryGetValue(value, out object? known))
            return known;
        if (value is SceneElement)
            return value;

        var plan = CopyPlan.For(value.GetType());
        if (plan.IsShared)
            return value;
        if (value is Array array)
            return CopyArray(array, plan);

        // Entered before it is filled, so that an object leading back to itself finds its copy
        // instead of recursing without end.
        object copy = _copies[value] = plan.CreateBlank(value);
        plan.Fill(value, copy, this);
        return copy;
    }

    /// <summary>Fills one of the base library's collections through its own adding method, which keeps the order.</summary>
    public void CopyItems(object from, object to, MethodInfo? add)
    {
        if (from is IDictionary entries)
        {
            foreach (DictionaryEntry entry in entries)
                ((IDictionary)to).Add(CopyValue(entry.Key)!, CopyValue(entry.Value));
            return;
        }

        // A stack enumerates newest first: pushed as 1, 2, 3 it yields 3, 2, 1, and must be
        // reversed to be pushed in the old order.
        IEnumerable items = from.GetType().GetGenericTypeDefinition() == typeof(Stack<>)
            ? ((IEnumerable)from).Cast<object>().Reverse()
            : (IEnumerable)from;
        foreach (object? item in items)
        {
            if (to is IList list)
                list.Add(CopyValue(item));
            else
                add!.Invoke(to, [CopyValue(item)]);
        }
    }

    private Array CopyArray(Array array, CopyPlan plan)
    {
        var copy = (Array)array.Clone();
        _copies[array] = copy;
        if (plan.HasItemsToCopy)
        {
            for (int i = 0; i < array.Length; i++)
                copy.SetValue(CopyValue(array.GetValue(i)), i);
        }

        return copy;
    }

    private SceneObject CopyStructure(SceneObject original, Transform? parent)
    {
        var copy = new SceneObject(original.Name, parent, dormant: true) { Tag = original.Tag, Layer = original.Layer };
        copy.SetActive(original.IsActive);
        // Comes before the local values, because the setter rewrites them to hold the object
        // still. Under a parent moved to x = 5, a local x of 1 would become 6 if this came last.
        copy.Transform.StaysInWorld = original.Transform.StaysInWorld;
        copy.Transform.SetLocalPose(original.Transform.LocalPosition, original.Transform.LocalRotation);
        copy.Transform.LocalScale = original.Transform.LocalScale;
        _copies[original] = copy;
        _copies[original.Transform] = copy.Transform;

        foreach (Component component in original.Components)
        {
            var twin = (Component)CopyPlan.For(component.GetType()).CreateBlank(component);
            twin.IsEnabled = component.IsEnabled;
            copy.Attach(twin);
            _copies[component] = twin;
            _components.Add((component, twin));
        }

        foreach (Transform child in original.Transform.ChildSpan)
            CopyStructure(child.SceneObject, copy.Transform);
        return copy;
    }
}
