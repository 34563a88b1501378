using Game.InteractiveSystem;
using Game.WeaponSystem;
using Tarnwick.Engine.Animation;

public sealed partial class FPPController
{
    /// <summary>A held thing gets the first view that has its hold, or none.</summary>
    [Authored] internal List<FPPView> _controllerViews = [];

    private FPPView? _curentView;

    /// <summary>The held thing, whose model the view has borrowed from the hidden body's hand.</summary>
    private (IGrabbable Thing, MuzzleRest Home)? _borrowed;

    private void ApplyViewByGrabbedObject(IGrabbable? grabbable, bool playUnholsterAnimation)
    {
        if (grabbable is null
            || _controllerViews.Find(view => view.Hold is null || view.Hold == grabbable.GrabbableParameters) is not { } view)
        {
            _FPPAnimator.Idle();
            return;
        }

        ResetView();
        (_curentView, _borrowed) = (view, (grabbable, MuzzleRest.Of(grabbable.VisualRoot)));
        view.ApplyView(_FPPAnimator.FPPanimator);
        Attach(grabbable.VisualRoot, view.ViewObject.Transform);
        if (Bound<IShooter>()?.CurentShootable is { } weapon)
            Attach(weapon.ShotPosition, view.ShotPosition);

        if (playUnholsterAnimation)
            _FPPAnimator.Unholster();
        else
            _FPPAnimator.Idle();

        static void Attach(Transform part, Transform place) => new MuzzleRest(place, Vector3.Zero, Quaternion.Identity).Return(part);
    }

    private void ResetView()
    {
        if (_borrowed is var (thing, home) && thing.VisualRoot.IsAlive() && thing.VisualRoot.IsWithin(Transform) && home.Parent.IsAlive())
            home.Return(thing.VisualRoot);

        _curentView?.HideView(_FPPAnimator.FPPanimator);
        (_curentView, _borrowed) = (null, null);
    }

    /// <summary>However the hand was emptied: by a drop, a throw or a fall.</summary>
    private void ShowFists(GrabData grab)
    {
        ResetView();
        _FPPAnimator.Restore();
    }

    /// <summary>How one kind of held thing is shown in the arms.</summary>
    public sealed class FPPView
    {
        public string Name { get; set; } = "FPP VIEW";

        /// <summary>None for a view that suits anything.</summary>
        public GrabbableParameters? Hold { get; set; }

        public MotionController? Motions { get; set; }

        public Transform ShotPosition { get; set; } = null!;

        public Transform ThrowPosition { get; set; } = null!;

        public SceneObject ViewObject { get; set; } = null!;

        public void ApplyView(RigAnimator animator)
        {
            animator.Controller = Motions;
            ViewObject.SetActive(true);
        }

        public void HideView(RigAnimator animator)
        {
            animator.Controller = null;
            ViewObject.SetActive(false);
        }
    }
}
