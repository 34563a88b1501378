namespace Game.Older;

using Tarnwick.Engine.Animation;
using Tarnwick.Toolkit.Graphs;

/// <summary>Describes an older character: its looks, its mind and what it is allowed to do.</summary>
public sealed class CharacterEntity : ResourceEntity
{
    public SkinID SkinID { get; set; }

    public MotionController? CustomAnimator { get; set; }

    /// <summary>What the character starts with.</summary>
    public ResourceEntity? ItemInHand { get; set; }

    public Graph? AIBehaviour { get; set; }

    public List<TargetTag> TargetTags { get; set; } = [];

    public List<TargetTag> AllowedDetectTags { get; set; } = [];

    public bool CanInteract { get; set; }

    public bool CanGrab { get; set; }

    public bool CanDrive { get; set; }

    public bool CanKick { get; set; }

    public bool CanCrouch { get; set; }
}
