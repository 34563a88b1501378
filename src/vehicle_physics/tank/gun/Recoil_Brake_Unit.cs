/*
 * Plays one recoil stroke of a barrel as a timed routine. Cannon_Fire_Unit calls Fire_Linkage with
 * the group whose turn it is, and a barrel that matches starts Recoil_Brake unless a stroke is
 * still running. The rest position is recorded at the start, and every stroke is measured from it
 * and ends on it.
 */
namespace Pelloran.Ironrut;

using Game.InteractiveSystem;

/// <summary>Slides a barrel back when it fires, and eases it home.</summary>
public sealed class Recoil_Brake_Unit : Component
{
    public float Total_Time = 1f;
    public float Recoil_Length = 0.4f;
    public Curve Motion_Curve = Curve.Empty;

    /// <summary>0 moves with every shot; 1 and 2 take turns.</summary>
    public int Barrel_Type;

    private Vector3 initialLocalPosition;
    private Vector3 localForward;
    private bool isReady = true;

    public void Fire_Linkage(int direction)
    {
        if (isReady && (Barrel_Type == 0 || Barrel_Type == direction))
            StartRoutine(Recoil_Brake());
    }

    public void Turret_Destroyed_Linkage() => DestroyComponent();

    protected override void WhenStarted()
    {
        initialLocalPosition = Transform.LocalPosition;
        localForward = Transform.DirectionToLocal((GetInParents<TankInput>()?.Transform ?? Transform).Forward);
        if (Recoil_Length != 0f && Motion_Curve.Keys.Count < 3)
            Create_Curve();
    }

    private void Create_Curve()
    {
        Log.Warning("'Motion Curve' is not set correctly in 'Recoil_Brake_Unit'.");
        // Rises from 0 to full recoil at a fifth of the stroke and returns to 0 at its end: with
        // the default time and length, 0.4 back after 0.2 seconds.
        Motion_Curve = new Curve(new(0f, 0f, 11f, 11f), new(0.2f, 1f, 0.0189537f, 0.0189537f), new(1f, 0f, -0.02f, -0.02f));
    }

    private IEnumerator<Wait> Recoil_Brake()
    {
        isReady = false;
        for (float time = 0f; time < Total_Time; time += Clock.DeltaTime)
        {
            // Computed from the rest position, not from the last frame's, so errors cannot add up.
            Transform.LocalPosition = initialLocalPosition - localForward * (Motion_Curve.Evaluate(time / Total_Time) * Recoil_Length);
            yield return Wait.NextFrame;
        }

        Transform.LocalPosition = initialLocalPosition;
        isReady = true;
    }
}
