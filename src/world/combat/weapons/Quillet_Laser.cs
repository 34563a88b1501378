using CodeBase.Gameplay.Entities.Building;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>A steady beam that, every frame, wrecks, burns, tears and pushes what it rests on.</summary>
public sealed class Quillet_Laser : Component
{
    private const float DamagePerFrame = 1000f;
    private const float PushPerFrame = 50f;

    private LineVisual _laser = null!;
    private List<ParticleEmitter> _effects = [];
    private List<ParticleEmitter> _hitEffects = [];
    private bool _isSwitchedOff;

    /// <summary>Where the beam starts, if not at this object.</summary>
    public Transform? HitStart { get; set; }

    public Transform FlashEffect { get; set; } = null!;

    public Transform HitEffect { get; set; } = null!;

    public LayerMask LayerMask { get; set; }

    /// <summary>How far the hit effect stands off the surface.</summary>
    public float HitOffset { get; set; }

    public bool UseLaserRotation { get; set; }

    /// <summary>What the beam aims at, if not straight ahead.</summary>
    public Transform? RaycastTarget { get; set; }

    /// <summary>The beam passes through everything at or below this: its wielder, whose own hand may cross it.</summary>
    public Transform? Ignored { get; set; }

    public float MaxLength { get; set; }

    /// <summary>Repeats of the beam's texture in a metre.</summary>
    public float MainTextureLength { get; set; } = 1f;

    /// <summary>Drawn over the beam with a second texture, as a material holds only one.</summary>
    public LineVisual? NoiseStrip { get; set; }

    /// <summary>Repeats of that texture in a metre.</summary>
    public float NoiseTextureLength { get; set; } = 1f;

    /// <summary>Switches the beam off for good.</summary>
    public void DisablePrepare()
    {
        _isSwitchedOff = true;
        Require<LineVisual>().IsEnabled = false;
        NoiseStrip?.IsEnabled = false;
        _effects.ForEach(static effect => effect.Stop());
    }

    protected override void WhenStarted()
    {
        _laser = Require<LineVisual>();
        _laser.IsEnabled = !_isSwitchedOff;
        NoiseStrip?.Points = _laser.Points;
        _effects = GetAllInChildren<ParticleEmitter>();
        _hitEffects = HitEffect.GetAllInChildren<ParticleEmitter>();
    }

    protected override void AfterUpdates()
    {
        Transform start = HitStart ?? Transform;
        _laser.Points[0] = FlashEffect.Position = start.Position;
        if (_isSwitchedOff)
            return;

        Ray ray = RaycastTarget.IsAlive()
            ? new Ray(start.Position, (RaycastTarget.Position - start.Position).Normalized)
            : new Ray(Transform.Position, Transform.Forward);
        if (FindTarget(ray, out RayHit hit))
        {
            ShowHit(hit);
            Burn(hit);
        }
        else
        {
            _laser.Points[1] = HitEffect.Position = ray.Origin + ray.Direction * MaxLength;
            _hitEffects.ForEach(static effect => effect.Stop());
        }

        float length = Vector3.Distance(Transform.Position, _laser.Points[1]);
        _laser.OwnMaterial().TextureScale = new Vector2(MainTextureLength * length, 1f);
        NoiseStrip?.OwnMaterial().TextureScale = new Vector2(NoiseTextureLength * length, 1f);
    }

    private static void Burn(in RayHit hit)
    {
        hit.Collider.GetInParents<IDemolishionable>()?.Demolish(true);
        if (hit.Body is not { } body)
            return;

        hit.Collider.Get<IDamageable>()?.TakeDamage(new Damage(DamagePerFrame));
        body.Get<Game.ExplosionSystem.IExplodeable>()?.Explode();
        body.Get<LimbPart>()?.Detach(DetachType.Smash);
        body.AddForce(-hit.Normal * PushPerFrame, ForceKind.Impulse);
    }

    private bool FindTarget(Ray ray, out RayHit hit)
    {
        const float SkinDepth = 0.01f;

        Vector3 origin = ray.Origin;
        while (Cast.Ray(origin, ray.Direction, out hit, MaxLength, LayerMask) && Ignored is not null && hit.Transform.IsWithin(Ignored))
            origin = hit.Point + ray.Direction * SkinDepth;

        return hit.IsHit;
    }

    private void ShowHit(in RayHit hit)
    {
        _laser.Points[1] = hit.Point;
        HitEffect.SetPose(hit.Point + hit.Normal * HitOffset, UseLaserRotation ? Transform.Rotation : Quaternion.Looking(hit.Normal));
        foreach (ParticleEmitter effect in _effects)
        {
            if (!effect.IsEmitting)
                effect.Play();
        }
    }
}
