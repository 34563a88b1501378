namespace CodeBase.UI;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;

/// <summary>What the properties do to the controls that they are given, any of which may be absent.</summary>
internal static class PropertyControls
{
    /// <summary>Listens exactly once, however often it is called.</summary>
    public static void Listen(this Button? button, Action clicked)
    {
        button?.Clicked -= clicked;
        button?.Clicked += clicked;
    }

    public static void Offer(this Button? button, bool isShown, Action clicked)
    {
        button?.SceneObject.SetActive(isShown);
        button.Listen(clicked);
    }

    /// <summary>Sets the toggle without telling the listener.</summary>
    public static void Offer(this Toggle? toggle, bool isShown, bool isOn, Action<bool> switched)
    {
        toggle?.SceneObject.SetActive(isShown);
        toggle?.SetQuietly(isOn);
        toggle?.ValueChanged -= switched;
        toggle?.ValueChanged += switched;
    }

    public static void SetActive(this List<SceneObject> objects, bool isActive) => objects.ForEach(each => each.SetActive(isActive));

    public static async Task<bool> EnsureSignedIn() => ModClient.Current.IsSignedIn
        || (SceneDirector.SceneContainer.TryResolve<ModIOService>() is { } service && await service.RequestAuthentication());
}
