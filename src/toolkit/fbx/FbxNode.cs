namespace Tarnwick.Toolkit.Fbx;

/// <summary>
/// A node of an FBX file. A property is a bool, short, int, long, float, double or string, a block of bytes, or an array of bools,
/// ints, longs, floats or doubles. An object's name is held as a text file writes it: "Class::Name".
/// </summary>
public class FbxNode(string name, params IEnumerable<object> properties)
{
    public string Name { get; } = name;

    public List<object> Properties { get; } = [.. properties];

    public List<FbxNode> Children { get; } = [];

    /// <summary>For an object, the number by which connections refer to it.</summary>
    public object Id => Properties[0];

    /// <summary>The first child of that name.</summary>
    public FbxNode? this[string childName] => Children.Find(child => child.Name == childName);

    /// <summary>Gives the child.</summary>
    public FbxNode Add(FbxNode child)
    {
        Children.Add(child);
        return child;
    }

    /// <summary>Adds a child with these properties, and gives this node.</summary>
    public FbxNode With(string childName, params IEnumerable<object> childProperties)
    {
        Children.Add(new FbxNode(childName, childProperties));
        return this;
    }

    public FbxNode Copy()
    {
        var copy = new FbxNode(Name, Properties.Select(property => property is Array array ? array.Clone() : property));
        copy.Children.AddRange(Children.Select(child => child.Copy()));
        return copy;
    }
}
