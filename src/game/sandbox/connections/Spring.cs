using Tarnwick.Engine.Physics;

/// <summary>A rope that can be made to pull its ends together. No tool pulls it taut.</summary>
public sealed class Spring : Rope
{
    private static readonly AxisDrive Pulling = new(Spring: 50f, Damper: 5f);
    private static readonly AxisDrive Slack = new(Spring: 0f, Damper: 0f, MaxForce: 0f);

    public bool Strained { get; private set; }

    public void Strain() => SetStrained(true);

    public void Relax() => SetStrained(false);

    public void Toggle() => SetStrained(!Strained);

    private void SetStrained(bool strained)
    {
        Strained = strained;
        Joint.DriveX = Joint.DriveY = Joint.DriveZ = strained ? Pulling : Slack;
    }
}
