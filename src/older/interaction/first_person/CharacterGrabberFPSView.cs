/*
 * Init ties this component to one grabber. Each grab then looks up the shooting and striking sides
 * of the held thing and listens to them, and each report plays a clip on the action layer of the
 * arms. Whoever owns the views calls ApplyFPSView to bring in the model and its motions. A release
 * stops the listening and hides that model.
 */
using Game.InteractiveSystem;
using Game.WeaponSystem;
using Tarnwick.Engine.Animation;

/// <summary>Moves the first-person arms when what a grabber holds reports a shot or a blow of its own.</summary>
public sealed class CharacterGrabberFPSView : Component, IInitiable<IGrabber>, IDisposable
{
    [Authored] internal RigAnimator _animator = null!;
    [Authored] internal GrabberFPSView? _curentGrabberFPSView;

    private IGrabber? _curentGrabber;
    private IShootable? _curentShootable;
    private IHittable? _curentHittable;

    public void Init(IGrabber initData)
    {
        // Takes the handlers off an earlier grabber, so that a second Init does not leave this
        // component listening to two.
        Dispose();
        _curentGrabber = initData;
        _curentGrabber.Grabbed += Watch;
        _curentGrabber.Ungrabbed += PutAway;
    }

    public void Dispose()
    {
        // May run twice, as on Dispose and then on destruction: removing a handler that is not
        // there does nothing.
        _curentGrabber?.Grabbed -= Watch;
        _curentGrabber?.Ungrabbed -= PutAway;
        StopWatching();
    }

    public void ApplyFPSView(GrabberFPSView view)
    {
        _curentGrabberFPSView?.ViewObject?.SetActive(false);
        _curentGrabberFPSView = view;
        view.ViewObject?.SetActive(true);
        _animator.Controller = view.Motions;
        // Has to follow the change of controller, because JumpTo does nothing while the animator
        // has none.
        _animator.JumpTo(ArmsMotions.Unholstering);
    }

    protected override void WhenDestroyed() => Dispose();

    private void Watch(GrabData grab)
    {
        // A grabbable that exposes no entity gives null here, and then neither side is watched.
        IInteractable? held = (grab.Grabbable as IInteractive<IInteractable>)?.Interactable;
        (_curentShootable, _curentHittable) = (held?.GetInteractive<IShootable>(), held?.GetInteractive<IHittable>());
        _curentShootable?.Shoted += ShowShot;
        _curentHittable?.Hitted += ShowBlow;
    }

    private void StopWatching()
    {
        _curentShootable?.Shoted -= ShowShot;
        _curentHittable?.Hitted -= ShowBlow;
        (_curentShootable, _curentHittable) = (null, null);
    }

    private void PutAway(GrabData grab)
    {
        StopWatching();
        _curentGrabberFPSView?.ViewObject?.SetActive(false);
        _animator.JumpTo(ArmsMotions.Empty);
    }

    private void ShowShot(ShotData shot) => Show(ArmsMotions.Firing);

    private void ShowBlow(HitData blow) => Show(ArmsMotions.Hitting);

    private void Show(MotionId action)
    {
        if (_curentGrabberFPSView is not null)
            _animator.JumpTo(action, ArmsMotions.ActionLayer);
    }

    public sealed class GrabberFPSView
    {
        public MotionController? Motions { get; set; }

        public SceneObject? ViewObject { get; set; }
    }
}
