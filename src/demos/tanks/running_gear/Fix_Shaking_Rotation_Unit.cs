namespace Pelloran.Ironrut;

/// <summary>Holds a wheel still while the tank is parked, so that the track which follows it does not tremble.</summary>
public sealed class Fix_Shaking_Rotation_Unit : PausableUnit
{
    public bool Is_Left;

    private Drive_Control_Unit? driveScript;
    private Quaternion? heldRotation;

    public void MainBody_Destroyed_Linkage() => DestroyComponent();

    public void Track_Destroyed_Linkage(bool isLeft)
    {
        if (isLeft == Is_Left)
            DestroyComponent();
    }

    protected override void WhenStarted() => driveScript = GetInParents<Drive_Control_Unit>();

    protected override void EachFrame()
    {
        if (driveScript is not { Parking_Brake: true })
            heldRotation = null;
        else if (heldRotation is { } rotation)
            Transform.LocalRotation = rotation;
        else
            heldRotation = Transform.LocalRotation;
    }
}
