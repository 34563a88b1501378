namespace Tarnwick.Providers.Mods.UI;

/// <summary>Holds the properties that a piece of screen is made of, and tells them of its life.</summary>
public abstract class PropertyView<TProperty> : Component
{
    public List<TProperty> Properties { get; set; } = [];

    protected override void WhenStarted() => Tell(property => property.ViewStarted());

    protected override void WhenEnabled() => Tell(property => property.ViewEnabled());

    protected override void WhenDisabled() => Tell(property => property.ViewDisabled());

    protected override void WhenDestroyed() => Tell(property => property.ViewDestroyed());

    private void Tell(Action<IFollowsView> news)
    {
        foreach (IFollowsView property in Properties.OfType<IFollowsView>())
            news(property);
    }
}
