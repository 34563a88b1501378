/*
 * Plays an attack clip for its holder and turns the part of it inside _hitWindow into blows. Hit
 * starts the clip, and the callbacks on its cue lead to StartHitting, whose routine calls Strike
 * again and again until _isPastWindow is set or StopHitting ends it. Strike sweeps the hit sphere
 * from _swungFrom to its present place and raises Hitted for those not yet in _victims. Grab has
 * to come before Hit, as it ties AttackAction to the holder's animation player, and Ungrab undoes
 * this.
 */
namespace Core.Systems.InteractableSystem;

using Game.InteractiveSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Impacts;
using HitData = Game.WeaponSystem.HitData;
using IHittable = Game.WeaponSystem.IHittable;

/// <summary>A weapon to swing. For part of each swing a sphere on it strikes each victim in its way once.</summary>
public sealed class MeleeWeapon : InteractableObject, IGrabbable, IHittable
{
    private const float TryHitPeriod = 0.01f;

    private static readonly LayerMask Strikable = LayerMask.All.Without(Layers.NoRay, Layers.Character, Layers.Player);

    [Authored] internal Body _rigidbody = null!;
    [Authored] internal float _hitSphereRadius;
    [Authored] internal Vector3 _hitSpherePosition;

    /// <summary>The progress of the attack clip, from 0 to 1, between which the weapon hurts.</summary>
    [Authored] internal (float Start, float Stop) _hitWindow;

    [Authored] internal SoundClip? _grabAudio;
    [Authored] internal Callback _doAfterStartHitting = new();

    /// <summary>Shows each test of the sphere.</summary>
    [Authored] internal bool _debug;

    private readonly HashSet<SceneObject> _victims = [];
    private MeleeWeaponGrabData? _grabData;
    private Routine? _hitting;
    private bool _isPastWindow;

    /// <summary>The middle of the sphere at its last test.</summary>
    private Vector3 _swungFrom;

    public event Action<HitData>? Hitted;

    public CharacterAction AttackAction { get; set; } = new();

    /// <summary>What a blow does, in this order.</summary>
    public List<IReactor<IHittable>> Reactors { get; set; } = [];

    public bool IsGrabbed { get; private set; }

    Body IHittable.Rigidbody => _rigidbody;

    private Vector3 HitSphereCenter => Transform.PointToWorld(_hitSpherePosition);

    public void Grab(IGrabData? grabData)
    {
        // Data of another kind, or null, throws here, before the body or the action has been
        // touched.
        _grabData = grabData as MeleeWeaponGrabData ?? throw new ArgumentException("A melee weapon needs its holder's animation player.");
        _rigidbody.SetHeld(true);
        AttackAction.Construct(_grabData.AnimationPlayer);
        AttackAction.Init();
        IsGrabbed = true;
        EffectPool.PlaySound(_grabAudio, Transform.Position);
    }

    public void Ungrab()
    {
        // Once disposed, a swing in progress would never hand the holder's body back.
        if (AttackAction.IsPlaying)
            AttackAction.Stop();

        StopHitting();
        Transform.SetParent(null);
        _rigidbody.SetHeld(false);
        AttackAction.Dispose();
        IsGrabbed = false;
        _grabData = null;
    }

    /// <summary>Starts a swing.</summary>
    public void Hit()
    {
        if (IsGrabbed)
            AttackAction.Play();
    }

    public void StartHitting()
    {
        Log.Info("StartHitting");
        StopHitting();
        _victims.Clear();
        _isPastWindow = false;
        // Without this the first capsule would stretch from where the last swing ended and strike
        // whatever lies between.
        _swungFrom = HitSphereCenter;
        _hitting = StartRoutine(Hitting());
        _doAfterStartHitting.Invoke();
    }

    public void StopHitting()
    {
        _hitting?.Stop();
        _hitting = null;
    }

    public void TryHit() => Strike(null);

    bool IHittable.Hit(CollidersContainer? ignored) => Strike(ignored);

    protected override void WhenCreated()
    {
        // The callbacks sit on the cue that AttackAction has at creation, so an action with
        // another cue, set later, would play without hurting.
        ClipCue swing = AttackAction.ClipTransition;
        swing.AddCallback(_hitWindow.Start, StartHitting);
        swing.AddCallback(_hitWindow.Stop, () => _isPastWindow = true);
        swing.Interrupted += StopHitting;
    }

    protected override void WhenEnabled()
    {
        foreach (IReactor<IHittable> reactor in Reactors)
            reactor.Init(this);
    }

    protected override void WhenDisabled()
    {
        // Comes first, so that the routine deals no blow once the reactors are disposed.
        StopHitting();
        foreach (IReactor<IHittable> reactor in Reactors)
            reactor.Dispose();
    }

    /// <summary>
    /// Colliders under one entity give the same object, so a swing through a creature's arm and
    /// chest counts as one victim.
    /// </summary>
    private static SceneObject VictimOf(Collider collider) =>
        collider.GetInParents<InteractableObject>()?.SceneObject ?? collider.Body?.SceneObject ?? collider.Transform.Root.SceneObject;

    /// <summary>
    /// Each pass also waits for the end of a frame, so TryHitPeriod is only the least gap between
    /// tests. The capsule in Strike bridges the way covered in between.
    /// </summary>
    private IEnumerator<Wait> Hitting()
    {
        // The first test is made in any case, as one long frame may pass the end of the window.
        yield return Wait.Seconds(TryHitPeriod);
        yield return Wait.EndOfFrame;
        do
        {
            TryHit();
            yield return Wait.Seconds(TryHitPeriod);
            yield return Wait.EndOfFrame;
        }
        while (!_isPastWindow);
    }

    private bool Strike(CollidersContainer? ignored)
    {
        Vector3 center = HitSphereCenter;
        // Only the X scale counts: a radius of 0.2 on a weapon scaled to 3 reaches 0.6.
        float radius = _hitSphereRadius * Transform.WorldScale.X;
        if (_debug)
            ReachMark.Show(center, radius);

        SceneObject? holder = _grabData?.AnimationPlayer.GetInParents<InteractableObject>()?.SceneObject;
        // The capsule's ends are read here, so _swungFrom may move on before the loop runs the
        // deferred filters. With no routine running both ends are the centre, which leaves a plain
        // sphere.
        IOrderedEnumerable<(Collider Collider, Vector3 Point, SceneObject Victim)> touched =
            Overlap.Capsule(_hitting is { IsRunning: true } ? _swungFrom : center, center, radius, Strikable, Triggers.Ignore)
            .Where(collider => ignored?.ContainsCollider(collider) != true
                && collider.GetInParents<Humanoid>() is not { IsUnderArmour: true })
            .Select(collider => (Collider: collider, Point: collider.ClosestPoint(center), Victim: VictimOf(collider)))
            .Where(touch => touch.Victim != holder && touch.Victim != SceneObject)
            .OrderBy(touch => Vector3.DistanceSquared(touch.Point, center));

        _swungFrom = center;
        int victimsBefore = _victims.Count;
        foreach ((Collider collider, Vector3 point, SceneObject victim) in touched)
        {
            // The nearest touch comes first and Add refuses the rest: with an arm at 0.1 and a
            // chest at 0.3 of one victim, only the arm is reported. The direction runs from the
            // point to the weapon's origin and is no surface normal.
            if (_victims.Add(victim))
                Hitted?.Invoke(new HitData(point, (Transform.Position - point).Normalized, collider));
        }

        return _victims.Count > victimsBefore;
    }
}
