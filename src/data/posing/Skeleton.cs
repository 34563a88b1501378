namespace Tarnwick.Data.Posing;

/// <summary>
/// The bones of a person or a creature, parents first. At rest no bone is rotated, so pitch, yaw and roll mean the same on all.
/// </summary>
public sealed class Skeleton
{
    private readonly List<Bone> _bones = [];
    private readonly List<Limb> _limbs = [];
    private readonly Dictionary<string, int> _indexByName = [];

    public IReadOnlyList<Bone> Bones => _bones;

    public IReadOnlyList<Limb> Limbs => _limbs;

    /// <summary>The pose that every other starts from.</summary>
    public KeyPose Rest => new(this);

    public Bone this[string name] => _bones[IndexOf(name)];

    /// <summary>The name of the same bone on the other side; a bone in the middle is its own twin.</summary>
    public static string Twin(string name) => name switch
    {
        [.., '_', 'l'] => name[..^1] + 'r',
        [.., '_', 'r'] => name[..^1] + 'l',
        _ => name,
    };

    public int IndexOf(string name) =>
        _indexByName.TryGetValue(name, out int index) ? index : throw new ArgumentException($"The skeleton has no bone \"{name}\".");

    /// <summary>Adds a bone at a point in the model's own space.</summary>
    public Skeleton Add(string name, string? parent, float x, float y, float z)
    {
        _bones.Add(new Bone(name, parent is null ? -1 : IndexOf(parent), new Vector3(x, y, z)));
        _indexByName.Add(name, _bones.Count - 1);
        return this;
    }

    /// <summary>Adds a bone on the right, whose name ends in "_r", and its twin on the left.</summary>
    public Skeleton AddPair(string name, string parent, float x, float y, float z) =>
        Add(Twin(name), Twin(parent), -x, y, z).Add(name, parent, x, y, z);

    /// <summary>Makes a right hand, foot or paw and the two bones above it a limb that poses can place; likewise its twin.</summary>
    /// <param name="end">The bone at the wrist or ankle.</param>
    /// <param name="bend">The way the middle joint moves when the limb folds.</param>
    /// <param name="isLeg">The end of a leg keeps its angle to the ground; that of an arm follows the forearm.</param>
    /// <param name="toe">The bone that a foot rolls over, if it has one.</param>
    public Skeleton AddLimbs(string end, Vector3 bend, bool isLeg, string? toe = null)
    {
        AddLimb(Twin(end), bend with { X = -bend.X }, isLeg, toe is null ? null : Twin(toe));
        AddLimb(end, bend, isLeg, toe);
        return this;
    }

    /// <summary>Creates the bones as objects at rest, and returns them in the skeleton's order.</summary>
    public Transform[] Build(SceneObject parent)
    {
        var made = new Transform[_bones.Count];
        for (int i = 0; i < made.Length; i++)
        {
            made[i] = (_bones[i].Parent < 0 ? parent : made[_bones[i].Parent].SceneObject).AddChild(_bones[i].Name).Transform;
            made[i].LocalPosition = LocalPosition(i);
        }

        return made;
    }

    internal Vector3 LocalPosition(int bone) =>
        _bones[bone].Position - (_bones[bone].Parent < 0 ? default : _bones[_bones[bone].Parent].Position);

    internal int LimbIndexOf(string end) => _limbs.FindIndex(limb => _bones[limb.End].Name == end) is >= 0 and var index
        ? index
        : throw new ArgumentException($"No limb of the skeleton ends in \"{end}\".");

    private void AddLimb(string end, Vector3 bend, bool isLeg, string? toe)
    {
        int lower = this[end].Parent;
        _limbs.Add(new Limb(_bones[lower].Parent, lower, IndexOf(end), toe is null ? -1 : IndexOf(toe), bend, isLeg));
    }

    /// <summary>A bone, its parent's number or -1, and where it rests in the model's space.</summary>
    public sealed record Bone(string Name, int Parent, Vector3 Position);

    /// <summary>Bone numbers; the toe is -1 where there is none.</summary>
    public sealed record Limb(int Upper, int Lower, int End, int Toe, Vector3 Bend, bool IsLeg);
}
