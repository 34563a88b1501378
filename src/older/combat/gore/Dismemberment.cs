/*
 * Reacts to the detach signals of a character's body parts while enabled. Lose drives the
 * sequence: it topples the character, Maim weakens the puppet, TearOff picks the routine for the
 * part, listeners of LimbDetached are told, and the bleeding clock is started. Bleed, which those
 * routines call, places blood at the wound.
 */
namespace Game.DismembermentSystem;

using Game.Character;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Puppets;

/// <summary>Tears a puppet character apart where a body part is detached. It never stands again, and bleeds to death.</summary>
public sealed partial class Dismemberment : CharacterSystem, IDismembermentSystem
{
    private const float MaimedWeight = 0.2f;
    private const float BleedingDamage = 1000f;

    [Authored] internal RagdollCharacterController _character = null!;
    [Authored] internal CharacterAppearance _characterAppearance = null!;
    [Authored] internal SplattersDrawer _drawer = null!;
    [Authored] internal ParticleEmitter? _dismemberParticles;
    [Authored] internal List<HumanBodyPart> _limbs = [];
    [Authored] internal List<HumanBodyPart> _legsLimbParts = [];

    /// <summary>Seconds from the first loss to death.</summary>
    [Authored] internal float _direAfter = 7f;

    private Routine? _dieFromBleeding;

    public event Action<HumanBodyPart>? LimbDetached;

    public bool LowerBodyPartDetached => _legsLimbParts.Exists(static part => part.Detached);

    public bool BodyPartDetached => _limbs.Exists(static part => part.Detached);

    private Puppet Puppet => _character.Puppet;

    /// <summary>Looked up when it is needed, since a character is dressed after it is made.</summary>
    private Skin? BodySkin => _characterAppearance.CurentSkins?.Find(static skin => skin.ItsBody);

    public bool IsItLowerBodyLimbPart(HumanBodyPart limb) => _legsLimbParts.Contains(limb);

    protected override void WhenEnabled() => _limbs.ForEach(part => part.DetachSignal += Lose);

    protected override void WhenDisabled() => _limbs.ForEach(part => part.DetachSignal -= Lose);

    private void Lose(IDetachable detached, DetachType detachType)
    {
        // A signal counts only while the part is not yet marked Detached, so the sender has to
        // raise it before setting that flag.
        if (detached is not HumanBodyPart { Detached: false } part)
            return;

        _character.LoseBalanceImmediatly();
        Maim();
        TearOff(part);
        LimbDetached?.Invoke(part);
        // The first loss alone starts the clock: with losses at 0 and 3 seconds and a delay of 7,
        // the damage falls at 7 seconds, not at 10.
        _dieFromBleeding ??= StartRoutine(BleedOut());
    }

    /// <summary>
    /// Assigns fixed values rather than scaling them, so a second loss leaves the puppet as weak as
    /// the first did: both weights stay at 0.2.
    /// </summary>
    private void Maim()
    {
        BalanceBehaviour balance = _character.PuppetBehaviour;
        balance.GetUpRegainFactor = balance.GetUpKnockOutFactor = balance.GetUpResistanceFactor = 0f;
        _character.IsMaimed = true;
        _character.ChangeCanStandUp(false);
        (Puppet.UpdatesAnchors, Puppet.PinWeight, Puppet.MuscleWeight) = (false, MaimedWeight, MaimedWeight);
    }

    private void TearOff(HumanBodyPart part)
    {
        // A lower part takes the whole limb with it: losing a forearm detaches the arm from its
        // top muscle down. A type without a case loses no piece, yet the character is maimed and
        // bleeds out.
        switch (part.BodyPartType)
        {
            case BodyPart.Head:
                DetachHead(part);
                break;
            case BodyPart.Pelvis:
                DetachPelvis(part.Transform);
                break;
            case BodyPart.RightUpperArm or BodyPart.RightForearm:
                DetachRightArm();
                break;
            case BodyPart.LeftUpperArm or BodyPart.LeftForearm:
                DetachLeftArm();
                break;
            case BodyPart.RightUpperLeg or BodyPart.RightLowerLeg:
                DetachRightLeg();
                break;
            case BodyPart.LeftUpperLeg or BodyPart.LeftLowerLeg:
                DetachLeftLeg();
                break;
        }
    }

    private void Bleed(Body wound)
    {
        // The drawer must move first, since PlaceSplats casts from its own position.
        _drawer.Transform.Position = wound.Position;
        _drawer.PlaceSplats();
        _dismemberParticles?.Play();
    }

    private IEnumerator<Wait> BleedOut()
    {
        yield return Wait.Seconds(_direAfter);
        _limbs[0].TakeDamage(new Damage(BleedingDamage));
    }
}
