namespace Pelloran.Ironrut;

/// <summary>Removes the hints that are meant for other input types, and then itself.</summary>
public sealed class Tutorial_Message_Controller_Unit : Component
{
    /// <summary>A group's index is the input type that it is for.</summary>
    public Tutorial_Messages[] tutorialMessagesGroups = [];

    protected override void WhenStarted()
    {
        foreach (Tutorial_Messages group in tutorialMessagesGroups.Where((_, inputType) => inputType != General_Settings_Unit.Input_Type))
            Array.ForEach(group.targetObjects, hint => hint.IfAlive()?.Destroy());

        SceneObject.Destroy();
    }
}

/// <summary>The hints for one input type.</summary>
public sealed class Tutorial_Messages
{
    public SceneObject?[] targetObjects = [];
}
