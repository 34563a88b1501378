/*
 * Turns a call to Explode into one ExplosionData, raised through Exploded for the reactors to act
 * on. A subclass supplies the contacts, and a ray cast downwards tells a blast on land from one in
 * the air. Init subscribes the reactors, so it has to come before Explode for them to hear of it,
 * and Dispose lets them go.
 */
namespace Game.ExplosionSystem;

using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>A charge that can go off any number of times. It only finds what the blast reaches: its reactors do the harm.</summary>
public abstract class Explodeable : IInteractive<IInteractable>, IExplodeable, IScalable
{
    [Authored] internal Transform _explodePosition = null!;
    [Authored] internal ExplosionParameters _explosionParameters = null!;

    private ScalableApplyScaleArgs? _scalableArgs;

    public event Action<ExplosionData>? Exploded;

    public abstract string Name { get; }

    /// <summary>What an explosion does, in this order.</summary>
    public List<IReactor<IExplodeable>> Reactors { get; set; } = [];

    public IInteractable Interactable { get; set; } = null!;

    public bool IsExploded => false;

    public Transform ExplodePosition => _explodePosition;

    public ExplosionParameters ExplosionParameters => _explosionParameters;

    /// <summary>
    /// The scale counts as 1 until ApplyScale is called: a radius of 4 stays 4, and becomes 8 at
    /// scale 2.
    /// </summary>
    protected float ScaledRadius => _explosionParameters.ExplodeRadius * (_scalableArgs?.Scale ?? 1f);

    /// <summary>Readies the reactors. A holder that is no capability root passes no owner.</summary>
    public void Init(IInteractable? initData)
    {
        Interactable = initData!;
        // Subscribing in list order is what makes the reactors act in that order. One added to the
        // list later hears nothing until it is initialised too.
        foreach (IReactor<IExplodeable> reactor in Reactors)
            reactor.Init(this);
    }

    public void Dispose()
    {
        foreach (IReactor<IExplodeable> reactor in Reactors)
            reactor.Dispose();
    }

    public void StopInteract()
    {
    }

    public void Explode()
    {
        // Gathered before any reactor runs, so all of them get the same contacts, whatever an
        // earlier one does to the objects.
        ExplosionContact[] contacts = GetExplosionContactsWhenExplode();
        Vector3 centre = _explodePosition.Position;
        ExplosionParameters parameters = _explosionParameters;
        bool isOnLand = Cast.Ray(centre, Vector3.Down, out _, parameters.CheckLandDistance, parameters.LandLayerMask, Triggers.Ignore);
        NotifyAboutExplosion(
            new ExplosionData(centre, parameters.ExplodeRadius, contacts, isOnLand ? ExplodePositionType.Land : ExplodePositionType.Air));
    }

    public void NotifyAboutExplosion(ExplosionData explosionData) => Exploded?.Invoke(explosionData);

    public ScalableApplyScaleResult ApplyScale(ScalableApplyScaleArgs args)
    {
        _scalableArgs = args;
        foreach (IScalable scalable in Reactors.OfType<IScalable>())
            scalable.ApplyScale(args);
        return ScalableApplyScaleResult.MakeDefault();
    }

    protected abstract ExplosionContact[] GetExplosionContactsWhenExplode();
}
