namespace Tarnwick.Data.Creatures;

using Tarnwick.Data.Effects;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Posing;
using Tarnwick.Toolkit.Impacts;

/// <summary>
/// The body of one kind of creature. Its skeleton has at least "hips", "chest", "head", "jaw" and a pair of "thigh", "shin" and "foot";
/// clips, ragdoll and severed pieces all follow from that and from the skin. Everything is made on first use.
/// </summary>
internal abstract class Species
{
    public const string Hips = "hips", Chest = "chest", Head = "head", Jaw = "jaw";

    private readonly Dictionary<string, SkinnedModel> _pieces = [];

    protected Species(string name) => Name = name;

    public string Name { get; }

    public abstract Skeleton Skeleton { get; }

    public float Mass { get; protected init; }

    /// <summary>The upright capsule that it walks about in.</summary>
    public (float Radius, float Height) Capsule { get; protected init; }

    /// <summary>Metres a second.</summary>
    public (float Walk, float Run) Speed { get; protected init; }

    /// <summary>It moves both feet at once.</summary>
    public bool Hops { get; protected init; }

    public CreatureVoice Voice { get; protected init; } = null!;

    public Surface Surface { get; protected init; } = Surfaces.Flesh;

    public Color WoundColor { get; protected init; } = Palette.Blood;

    /// <summary>From the body outwards, if it has one.</summary>
    public string[] Tail { get; protected init; } = [];

    /// <summary>The physical bones of the right arm, foreleg or wing, if it has any.</summary>
    public string[] Forelimb { get; protected init; } = [];

    /// <summary>The colours that its ornament comes in.</summary>
    public Color[] Accents { get; protected init; } = [];

    public float HipHeight => Skeleton[Hips].Position.Y;

    public SkinnedModel Body => field ??= Skin.Build(Name);

    public SkinnedModel[] Ornaments => field ??= Array.ConvertAll(Accents, accent => Ornament(new(Skeleton), accent).Build("Ornament"));

    public CreatureClips Clips => field ??= new CreatureClips(this);

    private SkinBuilder Skin => field ??= Model(new SkinBuilder(Skeleton));

    public void Prepare() => _ = (Body, Ornaments, Clips.Paces);

    /// <summary>What is shown once a chain of bones has come off.</summary>
    public SkinnedModel Piece(string[] bones) =>
        _pieces.TryGetValue(bones[0], out SkinnedModel? made) ? made : _pieces[bones[0]] = Skin.BuildBranch(bones[0], bones);

    /// <summary>Adds its own touches, such as ears and arms, to a pose on the ground.</summary>
    /// <param name="pose">The trunk, head and tail.</param>
    /// <param name="phase">Of the breath or the stride.</param>
    /// <param name="effort">0 at rest, 1 at a run.</param>
    public virtual KeyPose Flourish(KeyPose pose, float phase, float effort) => pose;

    /// <summary>Adds what its limbs do when it rears up (1) or lunges (-1).</summary>
    public virtual KeyPose Gesture(KeyPose pose, float rearing) => pose;

    protected abstract SkinBuilder Model(SkinBuilder skin);

    /// <summary>What differs from one of them to the next. It goes on the trunk, which never comes off.</summary>
    protected abstract SkinBuilder Ornament(SkinBuilder skin, Color accent);
}
