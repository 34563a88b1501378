using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>Sends a copy of a template on its way from the muzzle, whatever the shot itself hit.</summary>
public class CreateProjectileAfterShot : ShotReactor, IScalable
{
    [Authored] internal SceneObject _projectileTemplate = null!;

    /// <summary>The vehicle that carries the gun, whose motion the projectile keeps.</summary>
    [Authored] internal Body? _rootRigidbody;

    private ScalableApplyScaleArgs? _scalableArgs;

    public event Action<SceneObject>? OnProjectileCreatedEvent;

    public override string Name => "CREATE PROJECTILE";

    public SceneObject ProjectileTemplate => _projectileTemplate;

    public void ChangeProjectileTemplate(SceneObject template) => _projectileTemplate = template;

    public ScalableApplyScaleResult ApplyScale(ScalableApplyScaleArgs args)
    {
        _scalableArgs = args;
        return ScalableApplyScaleResult.MakeDefault();
    }

    public override void ReactOnShot(ShotData shotData)
    {
        SceneObject projectile = _projectileTemplate.Instantiate(shotData.InitialPosition, Quaternion.Looking(shotData.Direction));
        projectile.SetActive(true);
        if (_rootRigidbody.IsAlive() && projectile.Get<Body>() is { } body)
            (body.Velocity, body.AngularVelocity) = (_rootRigidbody.Velocity, _rootRigidbody.AngularVelocity);

        InteractableObject? root = projectile.Get<InteractableObject>();
        OnProjectileCreated(root);
        if (_scalableArgs is { } args)
            root?.ApplyScale(ScalableApplyScaleArgs.MakeOne(args.Scale));
        OnProjectileCreatedEvent?.Invoke(projectile);
    }

    /// <summary>Lets a guided launcher give the projectile its target.</summary>
    protected virtual void OnProjectileCreated(InteractableObject? projectile)
    {
    }
}
