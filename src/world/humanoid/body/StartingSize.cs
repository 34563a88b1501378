namespace Core.Systems.InteractableSystem;

/// <summary>Makes the person beside it a gnome or a giant as soon as they are set up, and then goes.</summary>
public sealed class StartingSize : Component
{
    public HumanoidSize Size { get; set; }

    protected override void AfterUpdates()
    {
        if (Require<Humanoid>() is not { IsInitialized: true } person)
            return;

        person.SetSize(Size);
        DestroyComponent();
    }
}
