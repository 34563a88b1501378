/*
 * Draws a tank's sight on top of the controls shared by seated vehicles. WhenApplied resets the
 * reticle and the zoom slider, and AfterUpdates then redraws the sight from the tank's aim while
 * the view is applied. Zoom runs both ways: the slider's handler writes it to the aim, and the
 * redraw reads it back.
 */
using Game.InteractiveSystem;
using Tarnwick.Engine.UI;

/// <summary>The controls of a tank: the sight with its range ring and zoom, and a mark where the gun points.</summary>
public sealed class UIPlayerTankControllerView : UISeatedControllerView<ITank>
{
    [Authored] internal UiRect _aimReticleInnerRectTransform = null!;
    [Authored] internal float _aimReticleInnerRotationZMax;
    [Authored] internal float _aimReticleInnerRotationZScale = 1f;
    [Authored] internal UiRect _aimHitPointRectTransform = null!;
    [Authored] internal UiRect _aimTargetPointRectTransform = null!;
    [Authored] internal Slider _aimMagnificationSlider = null!;

    private Canvas _canvas = null!;
    /// <summary>
    /// Carried over between updates, since TurnReticle works out the next angle from the last one.
    /// </summary>
    private float _reticleAngle;

    protected override bool CanShoot => Controlled.CanShoot;

    /// <summary>
    /// The base asks for a selected gun; a tank can aim without one.
    /// </summary>
    protected override bool CanAim => true;

    protected override void WhenApplied()
    {
        base.WhenApplied();
        (_canvas, _reticleAngle) = (GetInParents<Canvas>(includeInactive: true)!, 0f);
        (_aimMagnificationSlider.Min, _aimMagnificationSlider.Max) = (0f, 1f);
        // Set before the handler is added, so this starting zero is not written to the tank's aim.
        _aimMagnificationSlider.SetQuietly(0f);
        _aimMagnificationSlider.ValueChanged += OnAimMagnificationSliderValueChanged;
        UndoWhenDisposed(() =>
        {
            _aimMagnificationSlider.ValueChanged -= OnAimMagnificationSliderValueChanged;
            Log.Info("TankControllerView disposed!");
        });
    }

    protected override void AfterUpdates()
    {
        // Controlled keeps its last tank after Dispose, so both the view's state and the tank have
        // to be checked.
        if (!Initialized || !Controlled.IsAlive())
            return;

        TankAim aim = Controlled.Aim;
        // The limit is a product: a maximum of 10 with a scale of 0.5 gives 5.
        _reticleAngle = aim.TurnReticle(_reticleAngle, 0f, _aimReticleInnerRotationZMax * _aimReticleInnerRotationZScale);
        _aimReticleInnerRectTransform.Transform.LocalAngles = Vector3.Forward * _reticleAngle;
        _canvas.PlaceMarker(_aimHitPointRectTransform, aim.HitPoint);
        _aimTargetPointRectTransform.Offset = Vector2.Zero;
        _aimMagnificationSlider.SetQuietly(aim.Magnification);
    }

    private void OnAimMagnificationSliderValueChanged(float value) => Controlled.Aim.Magnification = value;
}
