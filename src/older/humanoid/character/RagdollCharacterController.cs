using Game.Character;
using Game.DamageSystem;
using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Posing;
using Tarnwick.Toolkit.Puppets;

/// <summary>
/// The puppet character: the one capability through which players, minds and tools drive a human body. It hands each request to
/// the unit that does the work, and refuses most of them while the body is off balance.
/// </summary>
public sealed partial class RagdollCharacterController : CapabilityComponent, ICharacter, IPuppetCharacter
{
    [Authored] internal CharacterAnimator _characterAnimator = null!;

    /// <summary>Steady: it turns with the body, and not with the head.</summary>
    [Authored] internal Transform _eyes = null!;
    [Authored] internal Transform _animatorRoot = null!;
    [Authored] internal SkeletonData _skeletonData = null!;

    /// <summary>Makes a fallen body writhe while it is enabled.</summary>
    [Authored] internal Component? _agony;
    [Authored] internal HealthContainer _characterHealth = null!;
    [Authored] internal ICharacterHandling _characterHandling = null!;
    [Authored] internal ICharacterCombat _characterCombat = null!;
    [Authored] internal CharacterInteraction _characterInteraction = null!;
    [Authored] internal MotorControls _characterControlls = null!;
    [Authored] internal CharacterMotor _characterController = null!;
    [Authored] internal Body _characterRigidbody = null!;
    [Authored] internal CapsuleCollider _characterCollider = null!;
    [Authored] internal Puppet _puppet = null!;
    [Authored] internal BalanceBehaviour _puppetBehaviour = null!;
    [Authored] internal LimbPins _fullBodyIK = null!;

    public event Action<IMindController?>? MindControllerSet;

    public override string Name => "CHARACTER";

    public CharacterAppearance CharacterAppearance { get; set; } = null!;

    public CharacterAnimator CharacterAnimator => _characterAnimator;

    public SkeletonData SkeletonData => _skeletonData;

    public Transform AnimatorRoot => _animatorRoot;

    public CharacterMotor Motor => _characterController;

    public Puppet Puppet => _puppet;

    public LimbPins FullBodyIK => _fullBodyIK;

    /// <summary>This and the other blocks are for callers to honour: the character's own actions do not ask.</summary>
    public bool InteractionBlocked { get; set; }

    public bool GrabbingBlocked { get; set; }

    public bool DrivingBlocked { get; set; }

    public bool CrouchBlocked { get; set; }

    public bool KickBlocked { get; set; }

    public bool DrivingDisabled { get; set; }

    public bool KickDisabled { get; set; }

    /// <summary>The scale that the head gets back when a first-person view shows it again.</summary>
    public float BaseHeadScale { get; set; } = 1f;

    public ObserveSetup TPPCombatCameraSetup { get; set; } = null!;

    public ObserveSetup TPPLoseBalanceCameraSetup { get; set; } = null!;

    public ObserveSetup FPPSetup { get; set; } = null!;

    public ObserveSetup TPPSetup { get; set; } = null!;

    public List<TargetTag> TargetTags { get; set; } = [];

    public Transform TargetRoot { get; set; } = null!;

    public Transform TargetAimRoot { get; set; } = null!;

    public bool Detectable { get; set; }

    public bool CanControllMind { get; set; }

    public IMindController? OtherMindController { get; private set; }

    RagdollCharacterController ICharacter.RagdollCharacterController => this;

    public override void StopInteract() => _characterHandling.Ungrab();

    public override void Dispose() => StopInteract();

    public void SetMindController(IMindController mindController) => ChangeMind(mindController);

    public void RemoveMindController() => ChangeMind(null);

    void IRestoreable.Restore()
    {
        // A character is not put back together.
    }

    protected override void WhenEnabled()
    {
        _characterHealth.OnHealthEnded += OnHealthEnded;
        ListenToBalance();
    }

    protected override void WhenDisabled()
    {
        _characterHealth.OnHealthEnded -= OnHealthEnded;
        StopListeningToBalance();
    }

    protected override void WhenCreated() => ApplyCharacterSetup(CharacterStandMode.FullRelax, CharacterMoveMode.Directional);

    private void ChangeMind(IMindController? controller)
    {
        OtherMindController = controller;
        MindControllerSet?.Invoke(controller);
    }
}
