namespace Game.Settings;

/// <summary>A group of settings that are kept in the preferences.</summary>
public interface ISettings
{
    event Action? Changed;
}
