namespace CodeBase.Gameplay.Crafts;

/// <summary>A module with a setting that the tune tool changes, and a hint that shows that setting.</summary>
public interface ITunable
{
    bool VisualHintIsShown { get; }

    void Tune();

    void ShowVisualHint();

    void HideVisualHint();
}
