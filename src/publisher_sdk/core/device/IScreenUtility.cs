namespace OstrelSDK.Module.Core;

/// <summary>What a platform knows about its screen.</summary>
public interface IScreenUtility
{
    Insets GetScreenInsets();

    Insets GetSystemBarsInsets();

    float GetScreenScale();
}
