namespace Tarnwick.Providers.Mods;

using Tarnwick.Engine.Rendering;

/// <summary>A way of signing in to the mod service.</summary>
public interface IModSignIn
{
    SignInPortal Portal { get; }

    /// <summary>Without the terms accepted, only a player who has an account already gets in.</summary>
    Task<ModError?> SignIn(bool acceptsTerms);
}

/// <summary>A way of signing in that also knows what the player looks like.</summary>
public interface IAvatarSource : IModSignIn
{
    Task<ModResult<Texture>> FetchAvatar();
}

/// <summary>Tells the players of one machine apart.</summary>
public interface IPlayerIdentity
{
    string PlayerId { get; }
}

public enum SignInPortal
{
    None,
    GameServices,
}
