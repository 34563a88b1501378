/*
 * Fills a mission's card with its name and its state, and starts it off unhighlighted. Construct
 * is kept out of injection and has to be called with the mission before the card is used.
 */
using Tarnwick.Engine.Injection;
using Tarnwick.Engine.UI;

/// <summary>The card of a mission, which shows its reward until it has been won.</summary>
public sealed class UIMissionButton : UIHighlightedButton
{
    [Authored] internal Label _levelName = null!;
    [Authored] internal Label _levelName1 = null!;
    [Authored] internal SceneObject _completed = null!;
    [Authored] internal SceneObject _reward = null!;

    public MissionLocationEntity MissionLocationEntity { get; private set; } = null!;

    [NotInjected]
    public void Construct(MissionLocationEntity mission)
    {
        MissionLocationEntity = mission;
        _levelName.Text = _levelName1.Text = mission.SceneName.ToUpperInvariant();
        _completed.SetActive(mission.LocationState == LocationState.Completed);
        // The opposite of the badge just set, so the line above must come first.
        _reward.SetActive(!_completed.IsActive);
        Unhighlight();
    }
}
