/// <summary>Points at a button with marks, until the player has pressed it once.</summary>
public abstract class ButtonTutorial(string preferenceKey) : Component
{
    /// <summary>
    /// Compared for equality, so the default of 0 for a key that was never stored means the
    /// tutorial is still due.
    /// </summary>
    private const int Done = 1;

    [Authored] internal UIButton _sandboxButton = null!;
    [Authored] internal SceneObject[] _tutorialObjects = [];

    public bool IsTutorialCompleted() => Preferences.GetInt(preferenceKey, 0) == Done;

    protected override void WhenEnabled()
    {
        // Asked again at each enabling. The completed branch still runs the disabling, because the
        // marks may be active in the scene; removing a handler that was never added does nothing.
        if (IsTutorialCompleted())
            DisableTutorial();
        else
            EnableTutorial();
    }

    protected override void WhenDisabled() => DisableTutorial();

    private void EnableTutorial()
    {
        Array.ForEach(_tutorialObjects, mark => mark.SetActive(true));
        _sandboxButton.ButtonClicked += SandboxButtonClicked;
    }

    private void DisableTutorial()
    {
        Array.ForEach(_tutorialObjects, mark => mark.SetActive(false));
        _sandboxButton.ButtonClicked -= SandboxButtonClicked;
    }

    private void SandboxButtonClicked(UIButton button)
    {
        // Once this is stored, later enablings take the completed branch and the marks stay off.
        Preferences.SetInt(preferenceKey, Done);
        DisableTutorial();
    }
}
