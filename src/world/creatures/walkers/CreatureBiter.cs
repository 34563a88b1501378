using CodeBase.Gameplay.Entities.Beings;
using Core.Systems.InteractableSystem;
using Game.HitReactionSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Painting;
using Tarnwick.Toolkit.Ragdolls;
using Tarnwick.Toolkit.Sensors;

/// <summary>A creature's jaws. A bite seizes a being or mauls the one that is held, and otherwise savages whatever it touches.</summary>
public sealed partial class CreatureBiter : Component
{
    private const float MarkScatterWithoutCollider = 0.05f;
    private const float MarkHeightWithoutCollider = 0.1f;
    private const float HitHeightWithoutCollider = 0.05f;

    public Being Being { get; set; } = null!;

    /// <summary>Finds beings to seize. It must ignore the biter's own body.</summary>
    public Sensor GrabSensor { get; set; } = null!;

    public Sensor DamageSensor { get; set; } = null!;

    public DamageParameters BiteDamageParameters { get; set; } = null!;

    public Dictionary<PaintMaterialType, PaintBrush[]> MaterialTypeToDecalDictionary { get; set; } = [];

    public void Bite() => TryBite();

    /// <returns>Whether this very bite seized a victim.</returns>
    public bool TryBite()
    {
        if (GrabIsActive)
        {
            MaulVictim();
            return false;
        }

        SearchAndSeize();
        SavageWhatIsTouched();
        return GrabIsActive;
    }

    /// <summary>The smallest morsel is tried first, and among equals the nearest. Loose limbs would fetch their body from afar.</summary>
    private void SearchAndSeize()
    {
        GrabSensor.Pulse();
        foreach (Detection signal in GrabSensor.ByDistance().OrderBy(VolumeOf))
        {
            if (signal.Object.Get<RagdollBone>() is { IsSevered: false } bone && bone.GetInParents<Being>() is { } being && TryGrab(being))
                return;
        }

        static float VolumeOf(Detection signal) => signal.Bounds.Size.X * signal.Bounds.Size.Y * signal.Bounds.Size.Z;
    }

    private void MaulVictim()
    {
        if (!GrabBeing.IsAlive())
            return;

        // Whoever this kills may go off, and be gone from the jaws.
        TorsoOf(GrabBeing).ForEach(bone => PaintBite(bone.SceneObject));
        GrabBeingHealthContainer?.DecreaseHealthCount(Damage.ToPoints(BiteDamageParameters.DamageCount));
        if (GrabBeing is Humanoid person)
        {
            person.TryDetachRandomLimb();

            // A person hears only of damage that comes through a limb, and would walk off without any health.
            if (person.IsDead)
                person.Kill();
        }
    }

    private void SavageWhatIsTouched()
    {
        DamageSensor.Pulse();
        foreach (Detection signal in DamageSensor.Detections.ToArray())
        {
            SceneObject touched = signal.Object;
            if (!touched.IsAlive() || IsBoneOf(Being, touched) || (GrabIsActive && IsBoneOf(GrabBeing, touched)))
                continue;

            touched.Get<IDamageable>()?.TakeDamage(new Damage(BiteDamageParameters));
            touched.Get<IDetachable>()?.Detach(DetachType.Tear);
            PaintBite(touched);
            Knock(touched);
        }

        static bool IsBoneOf(Being? being, SceneObject touched) => being?.GetRagdollRigidbodyDictionary().ContainsKey(touched) == true;
    }

    private static void Knock(SceneObject touched)
    {
        if (touched.Get<IHittable>() is not { } hittable)
            return;

        Vector3 pivot = touched.Transform.Position;
        Collider? collider = touched.Get<Collider>();
        Vector3 point = collider?.ClosestPoint(pivot + Vector3.Up) ?? pivot + Vector3.Up * HitHeightWithoutCollider;
        hittable.Hit(new HitData(HitForce.Strong, point, (point - pivot).Normalized, collider!, HitSender: null));
    }

    /// <summary>One mark from each jaw.</summary>
    private void PaintBite(SceneObject bitten)
    {
        if (bitten.Get<IPaintable>() is not { } paintable)
            return;

        Vector3 pivot = bitten.Transform.Position;
        Vector2 scatter = Chance.InUnitCircle;
        var offset = new Vector3(scatter.X, 0f, scatter.Y);
        foreach (Vector3 side in (ReadOnlySpan<Vector3>)[Vector3.Up, Vector3.Down])
        {
            Vector3 point = bitten.Get<Collider>()?.ClosestPoint(pivot + side + offset)
                ?? pivot + side * MarkHeightWithoutCollider + offset * MarkScatterWithoutCollider;
            foreach ((PaintMaterialType material, PaintBrush[] decals) in MaterialTypeToDecalDictionary)
                paintable.Paint(new PaintData(material, decals, point, (point - pivot).Normalized));
        }
    }

    /// <summary>Without what is cut off, or the jaws would hold a carcass by its head, wherever that lies.</summary>
    private static List<RagdollBone> TorsoOf(Being being) =>
        [.. being.RagdollAnimator.Core.Bones.Take(TorsoBones).Where(static bone => !bone.IsSevered)];
}
