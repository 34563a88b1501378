using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Dents one of the game's vehicles and breaks its parts, from its own crashes and from the blows that others hand it.</summary>
public sealed class VehicleDeformer : Kestrow.ImpactModel
{
    /// <summary>Seconds after a collision in which further ones are ignored.</summary>
    public float DeformCooldown = 0.05f;

    /// <summary>The least speed at which a lasting contact counts.</summary>
    public float minRelativeMagnitude = 1f;

    private float _readyTime;

    public event Action<DamageData>? OnDamageAction;

    /// <summary>Where blasts and hazards strike. Unless the template marks it, it is the vehicle's origin.</summary>
    [field: Authored]
    public Transform Center { get => field ?? Transform; set; }

    protected override Color DentMark => Color.Clear;

    public void AddDamageToQueue(DamageData data) => Enqueue(
        new Kestrow.DamageData(data.DamagePoint, data.DamageForce, data.SurfaceNormal, data.MassFactor, data.DamageMultiplier),
        data.FromStayCollision);

    /// <summary>Queues a blow at <see cref="Center"/> with the same force along each of the world's axes.</summary>
    public void StrikeCenter(float force, float massFactor, float multiplier) => AddDamageToQueue(
        new DamageData(Center.Position, new Vector3(force), (Center.Position - Transform.Position).Normalized, massFactor, multiplier));

    public void OnCollision(Contact collision, bool fromStayCollision)
    {
        if (!fromStayCollision || collision.RelativeVelocity.Length() >= minRelativeMagnitude)
            TakeCollision(collision, fromStayCollision);
    }

    protected override void WhenContactBegins(Contact contact)
    {
        if (!IsRunning || Clock.Time < _readyTime)
            return;

        _readyTime = Clock.Time + DeformCooldown;
        OnCollision(contact, fromStayCollision: false);
    }

    // A driver who was seated at once, and whatever they carry, is not bodywork.
    protected override IEnumerable<SurfaceVisual> FindVisuals() =>
        GetAllInChildren<MeshVisual>().Where(visual => visual.GetInParents<Core.Systems.InteractableSystem.Humanoid>() is null);

    protected override void WhenStruck(Kestrow.DamageData blow, bool isSqueeze)
    {
        if (DeformMultiplier > 0f)
            RB.ResetCenterOfMass();

        OnDamageAction?.Invoke(
            new DamageData(blow.DamagePoint, blow.DamageForce, blow.SurfaceNormal, blow.MassFactor, blow.DamageMultiplier, isSqueeze));
    }
}
