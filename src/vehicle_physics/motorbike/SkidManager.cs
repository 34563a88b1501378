/*
 * Watches the slip of both wheels each frame and turns it into trails, smoke and sound.
 * UpdateWheel decides whether a wheel skids, then calls Skid or, after a delay, EndSkidTrail;
 * EachFrame stops the sound once neither wheel has skidded for a while. Index 0 is the rear wheel
 * and 1 the front one in each array, and a live entry in skidTrails means that a trail is running.
 */
namespace Wendleby;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Marks, smoke and a squeal from a motorbike's slipping tyres.</summary>
public sealed class SkidManager : Component
{
    private const float TrailLingers = 30f;

    private static readonly Quaternion FacingDown = Quaternion.FromAngles(90f, 0f, 0f);

    public bool enableSkidSettings = true;
    public bool frontWheelSkids;
    public float minForwadSlipForSkid = 0.4f;
    public float minSidewaysSlipForSkid = 0.4f;
    public Transform skidTrail = null!;
    public ParticleEmitter smokePrefab = null!;
    public SoundSource skidSound = null!;
    public float soundStopDelay = 0.5f;
    public float skidMarkStopDelay = 0.5f;
    public float SkidTrailRadiusOffset;

    private readonly Transform?[] skidTrails = new Transform?[2];
    private ParticleEmitter[] skidSmoke = [];
    private RB_Controller rbController = null!;
    private float soundTimer;
    private float skidMarkTimer;

    public void StartSkidTrail(int i)
    {
        if (skidTrails[i].IsAlive())
            return;

        WheelCollider wheel = rbController.wheelColliders[i];
        // The point lies on the tyre's lower edge, moved by the offset. As a child of the wheel's
        // transform, the trail then travels with it.
        Vector3 below = wheel.Transform.PointToWorld(Vector3.Down * (wheel.Radius + SkidTrailRadiusOffset));
        SceneObject trail = skidTrail.SceneObject.Instantiate(below, wheel.Transform.Rotation * FacingDown, wheel.Transform);
        trail.SetActive(true);
        skidTrails[i] = trail.Transform;
    }

    public void EndSkidTrail(int i)
    {
        if (skidTrails[i].IfAlive() is not { } trail)
            return;

        // The empty slot lets the next skid start a new trail. Once detached, the old one stays
        // behind on the ground until it is destroyed.
        skidTrails[i] = null;
        trail.SetParent(null);
        trail.Rotation = FacingDown;
        trail.SceneObject.Destroy(TrailLingers);
    }

    protected override void WhenStarted()
    {
        rbController = Require<RB_Controller>();
        skidSmoke = [smokePrefab.Instantiate(Transform), smokePrefab.Instantiate(Transform)];
        // Skid emits single particles by hand, so the emitters must not run by themselves.
        Array.ForEach(skidSmoke, smoke => smoke.Stop());
    }

    protected override void EachFrame()
    {
        if (!enableSkidSettings)
            return;

        // The single | runs both calls. With || a skidding rear wheel would leave the front one
        // unchecked.
        bool anySkids = UpdateWheel(0, leavesMarks: true) | UpdateWheel(1, frontWheelSkids);
        soundTimer = anySkids ? 0f : soundTimer + Clock.DeltaTime;
        // With a delay of 0, the timer test alone would pass even during a skid.
        if (soundTimer >= soundStopDelay && !anySkids)
            skidSound.Stop();
    }

    private bool UpdateWheel(int i, bool leavesMarks)
    {
        WheelCollider wheel = rbController.wheelColliders[i];
        // Slip counts by size, so -0.5 forward passes a limit of 0.4 whatever the sideways slip
        // is.
        bool skids = wheel.TryGetGround(out WheelHit hit)
                     && (MathF.Abs(hit.ForwardSlip) >= minForwadSlipForSkid || MathF.Abs(hit.SidewaysSlip) >= minSidewaysSlipForSkid);
        if (!skids)
        {
            skidMarkTimer += Clock.DeltaTime;
            // A wheel in the air ends its trail at once, while one on the ground keeps it through
            // short gaps in the slip.
            if (skidMarkTimer >= skidMarkStopDelay || !wheel.IsGrounded)
                EndSkidTrail(i);
        }
        else if (leavesMarks)
        {
            Skid(i, wheel);
        }

        return skids;
    }

    private void Skid(int i, WheelCollider wheel)
    {
        StartSkidTrail(i);
        skidSmoke[i].Transform.Position = wheel.Transform.Position - wheel.Transform.Up * wheel.Radius;
        skidSmoke[i].Emit(1);
        skidMarkTimer = 0f;
        if (!skidSound.IsPlaying)
            skidSound.Play();
    }
}
