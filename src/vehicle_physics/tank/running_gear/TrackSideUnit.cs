namespace Pelloran.Ironrut;

using Tarnwick.Engine.Rendering;

/// <summary>A part of the running gear that stops while the track of its side is broken.</summary>
public abstract class TrackSideUnit : PausableUnit
{
    public bool Is_Left;

    private bool isRepairing;

    /// <summary>Whether it is a part of the track itself, and so is not seen while that lies on the ground.</summary>
    protected virtual bool VanishesWithTrack => false;

    public override void Pause(bool isPaused) => base.Pause(isPaused || isRepairing);

    public void Track_Destroyed_Linkage(bool isLeft) => SetBroken(isLeft, true);

    public void Track_Repaired_Linkage(bool isLeft) => SetBroken(isLeft, false);

    private void SetBroken(bool isLeft, bool isBroken)
    {
        if (isLeft != Is_Left)
            return;

        (isRepairing, IsEnabled) = (isBroken, !isBroken);
        if (VanishesWithTrack)
            Get<MeshVisual>()?.IsEnabled = !isBroken;
    }
}
