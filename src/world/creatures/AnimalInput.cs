/// <summary>What the player asks of an animal. It acts on each flag once, and clears it.</summary>
public sealed class AnimalInput
{
    /// <summary>The stick, as seen from the camera.</summary>
    public Vector2 Movement { get; set; }

    public bool Attack { get; set; }

    public bool Roar { get; set; }

    public bool Relax { get; set; }

    public bool ToggleCrouch { get; set; }
}
