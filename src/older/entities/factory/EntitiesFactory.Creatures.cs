/*
 * Creates creatures from plain ResourceEntity descriptors, with no skin, mind or permissions to
 * set up. The tags come from the parameters alone, and EntityCreated is raised once they are in
 * place.
 */
using Game.InteractiveSystem;
using Game.Older;

public sealed partial class EntitiesFactory
{
    /// <summary>Whatever its parameters say, a creature counts as a character and looks out for characters.</summary>
    public async Task<InteractableObject> CreateSkibidi(
        string id, Vector3 position, Quaternion rotation, CharacterParameters? characterParameters, Transform? parent = null)
    {
        InteractableObject creature = await Instantiate(Describe<ResourceEntity>(id), position, rotation, parent);
        creature.GetInteractive<ITarget>()?.TargetTags = WithCharacter(characterParameters?.TargetTags);
        if (creature.GetInChildren<TargetCollector>() is { } collector)
        {
            collector.AllowedTags = WithCharacter(characterParameters?.AllowedDetectTags);
            collector.ExceptedTags = [.. characterParameters?.ExceptedTags ?? []];
            if (characterParameters is { Calm: true })
                collector.SceneObject.SetActive(false);
        }

        EntityCreated?.Invoke(id, creature);
        return creature;

        // Union drops duplicates: null gives [Character], [Player] gives [Player, Character], and
        // [Character] stays as it is. The result is a new list, so the caller's is left untouched.
        static List<TargetTag> WithCharacter(List<TargetTag>? tags) => [.. (tags ?? []).Union([TargetTag.Character])];
    }
}
