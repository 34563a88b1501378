namespace Tarnwick.Providers.Mods.UI;

using Tarnwick.Engine.UI;

/// <summary>A label that shows one of the workshop's texts, chosen by its key.</summary>
public sealed class LocalisedText : Component
{
    private static readonly Dictionary<string, string> English = new()
    {
        ["modio_btn_subscribe"] = "Add to my library",
        ["modio_btn_unsubscribe"] = "Remove",
        ["modio_error_storage_header"] = "Not enough free space",
        ["modio_modstate_downloading"] = "Downloading",
        ["modio_modstate_error"] = "The download failed",
        ["modio_modstate_installed"] = "Installed",
        ["modio_modstate_installing"] = "Installing",
        ["modio_modstate_queued"] = "Waiting",
        ["modio_modstate_uninstalling"] = "Removing",
        ["modio_modstate_updating"] = "Updating",
        ["modio_unit_gb"] = "GB",
        ["modio_unit_kb"] = "KB",
        ["modio_unit_mb"] = "MB",
    };

    [Authored] private string _key = "";

    public static string? Lookup(string key) => English.GetValueOrDefault(key);

    public void SetKey(string key)
    {
        _key = key;
        SetArguments();
    }

    /// <summary>A key that has no text is itself taken as the text.</summary>
    public void SetArguments(params object[] arguments) => Require<Label>().Text = string.Format(Lookup(_key) ?? _key, arguments);
}
