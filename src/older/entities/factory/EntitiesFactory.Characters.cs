/*
 * Creates characters from their descriptors, and the player as a character with a fixed id.
 * CreateCharacter instantiates the template, then dresses it, gives it an item and a mind, sets
 * its permissions and sides, and raises CharaterCreated last. CreatePlayer runs all of that first
 * and then overrides the skin, the mind and the tags. Parts that a template lacks are skipped.
 */
using CodeBase.Infrastructure.Services;
using Game.Character;
using Game.InteractiveSystem;
using Game.Older;
using Tarnwick.Toolkit.Graphs;

public sealed partial class EntitiesFactory : IEntitiesFactory<InteractableObject>
{
    public const string PlayerId = "cbe6c795a084ade439357a6be23376e2";

    /// <summary>
    /// Raised at the end of CreateCharacter. For the player that is before CreatePlayer has put on
    /// the chosen skin and the player's tags.
    /// </summary>
    public event Action<string, InteractableObject>? CharaterCreated;

    /// <summary>Gives the player a body there, or as near as there is room.</summary>
    public async Task<InteractableObject> CreatePlayer(
        Vector3 position, Quaternion rotation, SkinID skinNumber, bool spawnWithDefaultObject)
    {
        InteractableObject player = await CreateCharacter(PlayerId, StandingRoom.Near(position), rotation, spawnWithDefaultObject);
        Dress(player, skinNumber);
        // CreateCharacter may have started the descriptor's graph, which must not steer a body
        // that the player controls.
        player.Root.Get<GraphOwner>()?.IsEnabled = false;
        // Replaces the tags that SetSides gave, rather than adding to them.
        player.GetInteractive<ITarget>()?.TargetTags = [TargetTag.Character, TargetTag.Player];
        player.GetInteractive<IMindController>()?.CanControllMind = true;
        return player;
    }

    public async Task<InteractableObject> CreateCharacter(
        string id, Vector3 position, Quaternion rotation, bool spawnDefaultGrabObject, CharacterParameters? characterParameters = null)
    {
        CharacterEntity descriptor = Describe<CharacterEntity>(id);
        InteractableObject character = await Instantiate(descriptor, position, rotation, parent: null);
        Dress(character, descriptor.SkinID);
        if (descriptor.CustomAnimator is { } clips && character.Root.GetInChildren<CharacterAnimator>() is { } animator)
        {
            animator.InjectAnimator(clips);
            animator.ResetAnimatorController();
        }

        if (spawnDefaultGrabObject && descriptor.ItemInHand is { } item)
        {
            // CreateProp raises EntityCreated for the item, so listeners hear of it before they
            // hear of its holder. The item is made at the origin and reaches the hand through
            // Grab.
            InteractableObject prop = await CreateProp(item.ID, Vector3.Zero, Quaternion.Identity);
            character.GetInteractive<IGrabber>()?.Grab(prop.GetInteractive<IGrabbable>());
        }

        if (descriptor.AIBehaviour is { } mind && character.Root.Get<GraphOwner>() is { } owner)
        {
            // The graph is assigned before Play, so that the descriptor's mind is the one that
            // starts.
            owner.Graph = mind;
            owner.Play();
        }

        SetPermissions(character, descriptor);
        SetSides(character, descriptor, characterParameters);
        // The puppet is put at the requested pose after the wait for the item and before listeners
        // see the character.
        character.GetInteractive<ICharacter>()?.RagdollCharacterController.Puppet.Teleport(position, rotation);
        CharaterCreated?.Invoke(id, character);
        return character;
    }

    /// <summary>The containers are filled anew, so that highlights and invisibility reach the skin that is now worn.</summary>
    private static void Dress(InteractableObject character, SkinID skin)
    {
        character.Root.GetInChildren<ChangeSkin>()?.SetSkinByNumber(skin);
        character.MeshRenderersContainers.ForEach(static container => container.TryFillContainer());
    }

    /// <summary>
    /// The descriptor says what is allowed and the parts take what is blocked, hence the negations.
    /// A descriptor that sets no flag blocks all five, as its flags start out false.
    /// </summary>
    private static void SetPermissions(InteractableObject character, CharacterEntity descriptor)
    {
        character.GetInteractive<IInteractor>()?.InteractionBlocked = !descriptor.CanInteract;
        character.GetInteractive<IDriver>()?.DrivingBlocked = !descriptor.CanDrive;
        character.GetInteractive<IGrabber>()?.GrabbingBlocked = !descriptor.CanGrab;
        character.GetInteractive<IKicker>()?.KickBlocked = !descriptor.CanKick;
        character.GetInteractive<ICroucheable>()?.CrouchBlocked = !descriptor.CanCrouch;
    }

    private static void SetSides(InteractableObject character, CharacterEntity descriptor, CharacterParameters? parameters)
    {
        // The descriptor's tags come first, then those of the parameters, and duplicates stay:
        // [Character] and [Character, Player] give three entries. Null parameters add nothing.
        character.GetInteractive<ITarget>()?.TargetTags = [.. descriptor.TargetTags, .. parameters?.TargetTags ?? []];
        if (character.Root.GetInChildren<TargetCollector>() is not { } collector)
            return;

        collector.AllowedTags = [.. descriptor.AllowedDetectTags, .. parameters?.AllowedDetectTags ?? []];
        // Exceptions come from the parameters alone, as the descriptor has none.
        collector.ExceptedTags = [.. parameters?.ExceptedTags ?? []];

        // Whoever the sensor found before the tags were known has been passed over, and must be found again.
        collector.ItemSensor.Clear();
        // Switches off the collector's whole object, after its tags are set, so they are in place
        // if it is switched on again.
        if (parameters is { Calm: true })
            collector.SceneObject.SetActive(false);
    }
}
