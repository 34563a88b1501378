namespace Core.Systems.InteractableSystem;

public enum HitReactionType { HeadFront, HeadBack, BodyFront, BodyBack }

/// <summary>How a person flinches from one kind of blow.</summary>
public sealed class HumanoidHitReaction : CharacterAction
{
    public string Name { get; set; } = "";

    public HitReactionType HitReaction { get; set; }
}
