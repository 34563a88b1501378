namespace Tarnwick.Providers.Mods.UI;

/// <summary>Fills or drives one part of a <see cref="ModView"/>.</summary>
public interface IModProperty
{
    /// <summary>Called when the view is given a mod, and whenever that mod changes.</summary>
    void Show(Mod? mod);
}

/// <summary>Fills or drives one part of a <see cref="UserView"/>.</summary>
public interface IUserProperty
{
    void Show(ModUser? user);
}

/// <summary>A property that wants to hear of its view's life.</summary>
public interface IFollowsView
{
    void ViewStarted() { }

    void ViewDestroyed() { }

    void ViewEnabled();

    void ViewDisabled();
}
