namespace Tarnwick.Toolkit.Fbx;

/// <summary>The contents of an FBX file. Its children are the top-level nodes.</summary>
public sealed class FbxDocument() : FbxNode("")
{
    /// <summary>Far deeper than any real file goes. A damaged one could otherwise overflow the stack of a reader.</summary>
    internal const int DeepestNesting = 64;

    private readonly HashSet<long> _takenIds = [];

    public int Version { get; init; } = 7400;

    public FbxNode? Objects => Children.FindLast(node => node.Name == nameof(Objects));

    public FbxNode? Connections => Children.FindLast(node => node.Name == nameof(Connections));

    public void AddObjectsAndConnections() => With(nameof(Objects)).With(nameof(Connections));

    /// <summary>Notes the ids of the objects that it holds, so that <see cref="NewId"/> avoids them.</summary>
    public void CollectIds()
    {
        foreach (FbxNode node in Objects?.Children ?? [])
        {
            if (node.Properties is [int or long, ..])
                _takenIds.Add(Convert.ToInt64(node.Id));
        }
    }

    /// <summary>Never 0, which stands for the scene's root.</summary>
    public int NewId()
    {
        while (true)
        {
            int id = Chance.Range(1, int.MaxValue);
            if (_takenIds.Add(id))
                return id;
        }
    }

    public FbxNode AddObject(FbxNode node) => Objects!.Add(node);

    /// <summary>Ties one object to another.</summary>
    public void Connect(object fromId, object toId) => Connections!.With("C", "OO", fromId, toId);
}
