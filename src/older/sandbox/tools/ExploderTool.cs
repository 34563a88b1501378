using CodeBase.Gameplay.Sandbox;
using Game.ExplosionSystem;
using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>Keeps a charge on whatever the camera looks at, and sets it off on request.</summary>
public sealed class ExploderTool : SandboxTool
{
    private const float Reach = 100f;

    /// <summary>The marker, which carries the charge.</summary>
    [Authored] internal InteractableObject _exploder = null!;
    [Authored] internal LayerMask _layerMask;

    private bool _isOnSomething;

    /// <summary>How many times its usual radius the blast reaches.</summary>
    public float Size
    {
        get;
        set
        {
            (_exploder.GetInteractive<IExplodeable>() as IScalable)?.ApplyScale(ScalableApplyScaleArgs.Make(value, field));
            _exploder.Transform.LocalScale = Vector3.One * value;
            field = value;
        }
    } = 1f;

    public override void Activate()
    {
        base.Activate();
        _exploder.SceneObject.SetActive(true);
    }

    public override void Deactivate()
    {
        base.Deactivate();
        _exploder.SceneObject.SetActive(false);
    }

    /// <summary>Not while the camera looks at the sky: the marker then lies at the world's origin, out of sight.</summary>
    public void Explode()
    {
        if (_isOnSomething)
            _exploder.GetInteractive<IExplodeable>()?.Explode();
    }

    protected override void AfterUpdates()
    {
        if (!IsActive)
            return;

        RayHit hit = ViewRay.Hit(Reach, _layerMask);
        (_exploder.Transform.Position, _isOnSomething) = (hit.Point, hit.IsHit);
    }
}
