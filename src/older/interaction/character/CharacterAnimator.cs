namespace Game.Character;

using Tarnwick.Engine.Animation;
using Tarnwick.Toolkit.Posing;

/// <summary>The one place where a character touches its animation: parameters, layers, the set of clips, and the clips' events.</summary>
public sealed class CharacterAnimator : Component, ICharacterAnimator
{
    public const int HandsLayer = 1, UpperBodyLayer = 2, RightHandLayer = 3;

    /// <summary>The state in which a layer that plays blows and throws waits for the next.</summary>
    public const string NoAction = "No action";

    /// <summary>A throw whose clip never gets to its release is given up after this long.</summary>
    private const float LongestThrowSeconds = 3f;
    private const float BreakOffSeconds = 0.1f;

    private static readonly MotionId Forward = "Forward", Right = "Right", Crouching = "Crouch", Strafing = "Strafe", InAir = "Air";
    private static readonly MotionId JumpTrigger = "Jump", HitTrigger = "Hit", KickTrigger = "Kick", ThrowTrigger = "Throw";
    private static readonly MotionId[] ActionTriggers = [HitTrigger, KickTrigger, ThrowTrigger];
    private static readonly int[] ActionLayers = [RightHandLayer + 1, RightHandLayer + 2];

    [Authored] internal MotionController? _defaultController;

    private readonly EasedWeight _hands = new(), _upperBody = new(), _rightHand = new();
    private Action? _throwCallback;
    private Action? _startHitCallback;
    private Action? _endHitCallback;
    private float _throwDeadline;

    public event Action<ClipEvent>? AnimatorEvent;

    public RigAnimator Animator { get; set; } = null!;

    /// <summary>Bends the body to its aim.</summary>
    public AimStance CoreAnimationComponent { get; set; } = null!;

    public GunRecoil RecoilAnimation { get; set; } = null!;

    /// <summary>The aim's yaw and pitch in degrees, handed to the stance after each frame.</summary>
    public Vector2 CharAnimData { get; set; }

    public EasedWeight BlendingLayer => CoreAnimationComponent.Raised;

    public EasedWeight AdsLayer => CoreAnimationComponent.Sighted;

    public EasedWeight LookLayer => CoreAnimationComponent.Looking;

    public EasedWeight LeftHandIKLayer => CoreAnimationComponent.Supporting;

    public bool IsStrafing => Animator.Flag("IsStraifing");

    /// <summary>Whether it strikes or throws, or is about to.</summary>
    public bool IsActing =>
        Array.Exists(ActionTriggers, Animator.Flag) || Array.Exists(ActionLayers, layer => Animator.State(layer).Name != NoAction);

    private bool IsThrowing => _throwCallback is not null && Clock.Time < _throwDeadline;

    public void InjectAnimator(MotionController controller) => _defaultController = controller;

    /// <summary>Without a set, the character keeps its own. A set that only swaps clips takes over in mid-stride.</summary>
    public void OverrideAnimatorController(MotionController? controller) => Animator.Controller = controller ?? _defaultController;

    public void ResetAnimatorController() => Animator.Controller = _defaultController;

    public void SetHandsLayerWeight(float weight) => _hands.Weight = weight;

    public void SetUpperBodyLayerWeight(float weight) => _upperBody.Weight = weight;

    public void SetRightHandLayerWeigth(float weight) => _rightHand.Weight = weight;

    public void SetMovementInput(Vector2 input)
    {
        Animator.Set(Right, input.X);
        Animator.Set(Forward, input.Y);
    }

    public void SetCrouchState(bool isCrouching) => Animator.Set(Crouching, isCrouching);

    public void SetStrafeState(bool isStrafing) => Animator.Set(Strafing, isStrafing);

    public void SetAirState(bool isInAir) => Animator.Set(InAir, isInAir);

    public void Jump() => Animator.Trigger(JumpTrigger);

    public void PlayState(string stateName, float crossTime, int layer) => Animator.FadeOverShare(stateName, crossTime, layer);

    public void Aim(bool aim) => AdsLayer.Weight = aim ? 1f : 0f;

    public void Hit(Action? startCallback = null, Action? endCallback = null)
    {
        if (TryTrigger(HitTrigger))
            (_startHitCallback, _endHitCallback) = (startCallback, endCallback);
    }

    public void Punch() => TryTrigger(HitTrigger);

    public void Kick() => TryTrigger(KickTrigger);

    public void Shot()
    {
        if (!IsThrowing)
            RecoilAnimation.Play();
    }

    public void StopShooting() => RecoilAnimation.Stop();

    /// <summary>Other actions are refused until the clip lets go and calls back.</summary>
    public void Throw(Action callback)
    {
        if (TryTrigger(ThrowTrigger))
            (_throwCallback, _throwDeadline) = (callback, Clock.Time + LongestThrowSeconds);
    }

    public void BreakOffThrow()
    {
        if (_throwCallback is not null)
            BreakOffActions();
    }

    /// <summary>Drops the blow or throw under way, and those that wait their turn.</summary>
    public void BreakOffActions()
    {
        _throwCallback = _startHitCallback = _endHitCallback = null;
        foreach (MotionId trigger in ActionTriggers)
            Animator.Set(trigger, false);

        foreach (int layer in ActionLayers)
            Animator.FadeTo(NoAction, BreakOffSeconds, layer);
    }

    public void TriggerEvent(ClipEvent animationEvent)
    {
        AnimatorEvent?.Invoke(animationEvent);
        switch (animationEvent.Name)
        {
            case CharacterEvents.Throw:
                Spend(ref _throwCallback);
                break;
            case CharacterEvents.StartHit:
                Spend(ref _startHitCallback);
                break;
            case CharacterEvents.EndHit:
                Spend(ref _endHitCallback);
                break;
        }
    }

    protected override void WhenCreated() => RecoilAnimation.IsEnabled = false;

    protected override void WhenEnabled() => Animator.EventRaised += TriggerEvent;

    protected override void WhenDisabled() => Animator.EventRaised -= TriggerEvent;

    protected override void EachFrame()
    {
        Show(HandsLayer, _hands);
        Show(UpperBodyLayer, _upperBody);
        Show(RightHandLayer, _rightHand);
    }

    protected override void AfterUpdates() => CoreAnimationComponent.Aim = CharAnimData;

    private static void Spend(ref Action? callback)
    {
        Action? due = callback;
        callback = null;
        due?.Invoke();
    }

    private bool TryTrigger(MotionId trigger)
    {
        if (IsThrowing)
            return false;

        Animator.Trigger(trigger);
        return true;
    }

    private void Show(int layer, EasedWeight weight)
    {
        weight.Advance(Clock.DeltaTime);
        Animator.SetLayerWeight(layer, weight.Shown);
    }
}
