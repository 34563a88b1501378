namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>A feeler ahead of the hull, longer the faster the tank goes. The tank stops for whatever body it touches.</summary>
public sealed class AI_Hand_Unit : PausableUnit
{
    /// <summary>Each change of length rebuilds the collider, so it goes in steps. A box of no length would feel nothing.</summary>
    private const float LengthStep = 0.25f;

    /// <summary>The length at full speed.</summary>
    public float Max_Scale = 10f;

    private AI_Unit aiScript = null!;
    private Collider? touchCollider;
    private float touchCount;
    private float initialPosZ;

    /// <summary>It holds the tank: during a touch, and for as long again after it.</summary>
    public bool Is_Working { get; private set; }

    private bool isTouching => touchCollider.IsAlive();

    protected override void WhenStarted()
    {
        aiScript = GetInParents<AI_Unit>()!;
        SceneObject.Layer = LayerUtility.IgnoreRaycast;
        Get<Visual>()?.IsEnabled = false;
        Get<Collider>()?.IsTrigger = true;
        initialPosZ = Transform.LocalPosition.Z;
    }

    protected override void EachFrame()
    {
        if (aiScript is not { IsReady: true })
            return;

        Control_Scale();
        if (Is_Working)
            Auto_Brake();
    }

    protected override void WhileInTrigger(Collider other)
    {
        if (!isTouching && other.Body is not null && !other.Transform.IsWreck() && other.Transform.Root != Transform.Root)
            (touchCollider, Is_Working) = (other, true);
    }

    protected override void WhenTriggerLeft(Collider other) => touchCollider = null;

    private void Control_Scale()
    {
        float length = MathF.Max(MathF.Round(Max_Scale * aiScript.Momentum / LengthStep), 1f) * LengthStep;
        if (length == Transform.LocalScale.Z)
            return;

        Transform.LocalScale = Transform.LocalScale with { Z = length };
        Transform.LocalPosition = Transform.LocalPosition with { Z = initialPosZ + length / 2f };
    }

    private void Auto_Brake()
    {
        if (isTouching && touchCollider!.Transform.IsWreck())
            touchCollider = null;

        touchCount += isTouching ? Clock.DeltaTime : -Clock.DeltaTime;
        if (touchCount < 0f)
        {
            (touchCount, Is_Working) = (0f, false);
        }
        else if (touchCount > aiScript.Stuck_Count)
        {
            touchCount = 0f;
            aiScript.Escape_From_Stuck();
        }
    }
}
