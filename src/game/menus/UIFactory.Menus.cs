namespace CodeBase.Infrastructure.Factories;

using CodeBase.UI.Windows;

public sealed partial class UIFactory
{
    /// <summary>The window shows at once, and is none of the window service's.</summary>
    public async Task<UIMessageWindow> CreateMessageWindow(string text, Transform? parent = null)
    {
        UIMessageWindow window = await Create<UIMessageWindow>(nameof(UIMessageWindow), parent);
        window.Set(text);
        return window;
    }
}
