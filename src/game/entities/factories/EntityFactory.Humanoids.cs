/*
 * Creates people from character descriptors and equips them step by step. The overload with an id
 * looks up the descriptor and passes it to the main one, which waits until the person is
 * initialized, hands over clothes and weapons one after another, and then sets up AI and player
 * control.
 */
namespace CodeBase.Infrastructure.Factories;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;

public sealed partial class EntityFactory
{
    /// <summary>
    /// The id must name a CharacterEntity. For any other the cast gives null, and the overload it
    /// calls reads the descriptor without a check.
    /// </summary>
    public Task<Humanoid?> CreateHumanoid(
        string id, Vector3 position, Quaternion rotation, Transform? parent = null, bool enableAI = true, bool takeControl = false) =>
        CreateHumanoid((_staticDataService.GetEntityById(id) as CharacterEntity)!, position, rotation, parent, enableAI, takeControl);

    /// <summary>Makes a person, and dresses and arms them. Gives nothing if they are destroyed before that is done.</summary>
    public async Task<Humanoid?> CreateHumanoid(
        CharacterEntity character, Vector3 position, Quaternion rotation, Transform? parent = null,
        bool enableAI = true, bool takeControl = false, bool skipInitialization = false)
    {
        Humanoid humanoid = await InstantiateEntity<Humanoid>(character, position, rotation, parent, skipInitialization);
        humanoid.SceneObject.Name = character.Name;
        humanoid.TrySetRandomSkinFrom(character.RandomRaces);

        // Before any waiting: a sensor judges a newcomer only once.
        humanoid.ApplyBeingArgs(new BeingArgs { AimTargetTag = character.TargetTags });
        // Destruction ends the wait too; otherwise it would go on for a person who can no longer
        // become initialized.
        if (!skipInitialization)
            await Wait.Until(() => !humanoid.IsAlive() || humanoid.IsInitialized);

        if (!humanoid.IsAlive())
            return null;

        foreach (ResourceEntity cloth in character.Clothes)
            await Give<Cloth>(cloth, humanoid.EquipItem);

        if (character.RandomWeaponInHand.Count > 0)
            await Give<IGrabbable>(Chance.Pick(character.RandomWeaponInHand), humanoid.GrabItem);

        foreach (ResourceEntity weapon in character.WeaponsInToolbarSlots)
            await Give<IGrabbable>(weapon, humanoid.GrabItem);

        // Slot 0 is drawn only after all the weapons have been handed over.
        if (character.WeaponsInToolbarSlots.Count > 0)
            humanoid.GrabObjectFromInventory(0);

        // The behaviour is injected even when the AI stays off, and always before it is activated.
        humanoid.InjectAIBehaviour(character.AIBehaviour);
        if (enableAI && !skipInitialization)
            humanoid.ActivateAI();

        if (takeControl)
            humanoid.TakeControl();

        return humanoid;

        // Makes the item at the person's starting pose and under the same parent, then passes the
        // required component to the given action.
        async Task Give<T>(ResourceEntity descriptor, Action<T> take) where T : class =>
            take((await InstantiateEntity<InteractableObject>(descriptor, position, rotation, parent, skipInitialization)).Require<T>());
    }
}
