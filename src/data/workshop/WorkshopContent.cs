namespace Tarnwick.Data.Workshop;

using _Tarnwick._0._CodeBase.UI.Workshop.NewWorkshop;

/// <summary>The workshop's windows, and the mods that it starts with.</summary>
internal static class WorkshopContent
{
    public static void Register()
    {
        Register<UIUploadModWindow>(UploadWindow.Build);
    }

    private static void Register<T>(Func<SceneObject> template) => Assets.ByAddress.Register(typeof(T).Name, template);
}
