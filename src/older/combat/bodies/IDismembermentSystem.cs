namespace Game.DismembermentSystem;

/// <summary>Tells of the parts that a body loses.</summary>
public interface IDismembermentSystem
{
    event Action<HumanBodyPart>? LimbDetached;
}
