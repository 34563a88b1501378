namespace Kestrow;

/// <summary>A zone in which computer drivers may use their boost.</summary>
public sealed class AITrigger : Component
{
    public float BoostProbability;

    public bool Boost => BoostProbability > 0f;
}
