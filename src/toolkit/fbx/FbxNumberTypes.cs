namespace Tarnwick.Toolkit.Fbx;

/// <summary>
/// A text file does not say of what type a number is, and spelling does not tell: a vertex may lie at "0". A binary file does say, and
/// other programs refuse one that says it wrongly. So each number gets the type that the format gives to its place.
/// </summary>
internal static class FbxNumberTypes
{
    private static readonly HashSet<string> IdsAndTimes =
        ["C", "Document", "RootNode", "Node", "KeyTime", "LocalTime", "ReferenceTime"];

    private static readonly HashSet<string> Reals =
    [
        "Vertices", "Normals", "NormalsW", "Binormals", "BinormalsW", "Tangents", "TangentsW", "UV", "Colors", "EdgeCrease",
        "VertexCrease", "Points", "KnotVector", "Weights", "BlendWeights", "FullWeights", "Transform", "TransformLink",
        "TransformAssociateModel", "Matrix", "Default", "DeformPercent", "Link_DeformAcuracy", "ModelUVTranslation", "ModelUVScaling",
    ];

    public static void Apply(FbxNode parent)
    {
        foreach (FbxNode node in parent.Children)
        {
            Func<object, object> typed = TypeOfNumbersIn(node, parent);
            for (int i = 0; i < node.Properties.Count; i++)
                node.Properties[i] = typed(node.Properties[i]);

            Apply(node);
        }
    }

    private static Func<object, object> TypeOfNumbersIn(FbxNode node, FbxNode parent) => node switch
    {
        { Name: "P", Properties: [_, "KTime" or "ULongLong", ..] } => AsLong,
        { Name: "P", Properties: [_, "bool" or "Bool" or "int" or "Integer" or "enum" or "Enum" or "Visibility Inheritance" or "Blob", ..] }
            => AsSpelt,
        { Name: "P" } => AsDouble,
        { Name: "KeyValueFloat" } => AsFloats,
        { Name: "KeyAttrDataFloat" } => AsFloatsByTheirBits,
        _ when parent.Name == nameof(FbxDocument.Objects) || IdsAndTimes.Contains(node.Name) => AsLong,
        _ when Reals.Contains(node.Name) => AsDouble,
        _ => AsSpelt,
    };

    private static object AsSpelt(object value) => value;

    private static object AsLong(object value) => value switch
    {
        int number => (long)number,
        int[] numbers => Array.ConvertAll(numbers, number => (long)number),
        _ => value,
    };

    private static object AsDouble(object value) => value switch
    {
        int or long => Convert.ToDouble(value),
        Array numbers => numbers.Cast<object>().Select(Convert.ToDouble).ToArray(),
        _ => value,
    };

    private static object AsFloats(object value) =>
        value is Array numbers ? numbers.Cast<object>().Select(Convert.ToSingle).ToArray() : value;

    /// <summary>Some of these are really flags, so a text file writes the bits of each as a whole number.</summary>
    private static object AsFloatsByTheirBits(object value) =>
        value is int[] bits ? Array.ConvertAll(bits, BitConverter.Int32BitsToSingle) : AsFloats(value);
}
