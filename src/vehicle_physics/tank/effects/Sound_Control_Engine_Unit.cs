/*
 * Drives the pitch and volume of a looping engine sound from the speed of one wheel on each side.
 * WhenStarted finds the wheels by name unless they are assigned, and removes the component if
 * either is missing. EachFrame then eases currentRate towards the measured share of the top speed
 * and blends pitch and volume by it.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;

/// <summary>The engine's note, which rises with the speed of the tracks.</summary>
public sealed class Sound_Control_Engine_Unit : PausableUnit
{
    private const float accelerationRate = 8f;
    private const float decelerationRate = 4f;

    public float Min_Engine_Pitch = 1f;
    public float Max_Engine_Pitch = 2f;
    public float Min_Engine_Volume = 0.5f;
    public float Max_Engine_Volume = 1f;
    public Body? Left_Reference_Rigidbody;
    public Body? Right_Reference_Rigidbody;
    public string Reference_Name_L = "";
    public string Reference_Name_R = "";
    public string Reference_Parent_Name_L = "";
    public string Reference_Parent_Name_R = "";

    private SoundSource? source;
    private Drive_Control_Unit? driveScript;
    private float currentRate;

    /// <summary>
    /// Needs the wheel to be there. EachFrame reads it only once source is set, which happens after
    /// WhenStarted has checked both wheels.
    /// </summary>
    public float Left_Velocity => Left_Reference_Rigidbody!.Velocity.Length();

    public float Right_Velocity => Right_Reference_Rigidbody!.Velocity.Length();

    public override void Pause(bool isPaused)
    {
        base.Pause(isPaused);
        if (isPaused)
            source?.Stop();
        else
            source?.Play();
    }

    public void MainBody_Destroyed_Linkage()
    {
        source?.Stop();
        DestroyComponent();
    }

    protected override void WhenStarted()
    {
        Left_Reference_Rigidbody ??= ReferenceWheel.Find(Transform.Parent, Reference_Parent_Name_L, Reference_Name_L)?.Get<Body>();
        Right_Reference_Rigidbody ??= ReferenceWheel.Find(Transform.Parent, Reference_Parent_Name_R, Reference_Name_R)?.Get<Body>();
        if (Left_Reference_Rigidbody is null || Right_Reference_Rigidbody is null)
        {
            Log.Warning("'Reference Rigidbody' for the engine sound cannot be found.");
            DestroyComponent();
            return;
        }

        driveScript = GetInParents<Drive_Control_Unit>();
        source = Require<SoundSource>();
        (source.Loops, source.Volume) = (true, 0f);
        // Starts at zero volume, so nothing is heard until EachFrame sets the first level.
        source.Play();
    }

    protected override void EachFrame()
    {
        if (source is null || driveScript is null)
            return;

        // The mean of both sides counts, and direction does not. With one track at 8, the other at
        // rest and a Max_Speed of 8, the target is 0.5, which by default gives a pitch of 1.5 and
        // a volume of 0.75.
        float targetRate = (Left_Velocity + Right_Velocity) / 2f / driveScript.Max_Speed;
        // The note rises faster than it falls: from 0 to 1 takes an eighth of a second, and the
        // way back a quarter.
        float pace = targetRate > currentRate ? accelerationRate : decelerationRate;
        currentRate = Maths.MoveTowards(currentRate, targetRate, pace * Clock.DeltaTime);
        source.Pitch = Maths.Lerp(Min_Engine_Pitch, Max_Engine_Pitch, currentRate);
        source.Volume = Maths.Lerp(Min_Engine_Volume, Max_Engine_Volume, currentRate);
    }
}
