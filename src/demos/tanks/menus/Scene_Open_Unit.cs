/*
 * Turns a press of its button into a change of scene. Button_Push first disables the buttons, then
 * starts a routine that stops the clock, bars pausing, waits for the fade if there is one, and
 * loads the scene.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.UI;

/// <summary>On a button: opens a scene behind a fade to black.</summary>
public sealed class Scene_Open_Unit : Component
{
    public const int Named = 0;
    public const int Again = 1;
    public const int ItsMenu = 2;
    public const int ItsBattle = 3;

    public int Scene_Type = Named;
    public string Scene_Name = "";

    /// <summary>What comes before a scene's name in its address.</summary>
    public string Scene_Folder = "";

    /// <summary>
    /// Relative choices start from the current scene's name; an unlisted Scene_Type falls back to
    /// Scene_Name.
    /// </summary>
    private string Destination => Scene_Type switch
    {
        Again => BattleScenes.CurrentName,
        ItsMenu => BattleScenes.MenuOf(BattleScenes.CurrentName),
        ItsBattle => BattleScenes.BattleOf(BattleScenes.CurrentName),
        _ => Scene_Name,
    };

    public void Button_Push()
    {
        foreach (Button button in Scene.FindAll<Button>())
        {
            // This button is locked too, so that a second press cannot start a second load, but
            // its graphics stay.
            button.IsInteractable = false;
            if (button.SceneObject != SceneObject)
                button.GetAllInChildren<Graphic>().ForEach(graphic => graphic.IsEnabled = false);
        }

        StartRoutine(Open_Scene());
    }

    private IEnumerator<Wait> Open_Scene()
    {
        // Game time stops here, so the fade is waited out in real seconds.
        Clock.Scale = 0f;
        Game_Controller_Unit.Instance?.Allow_Pause = false;
        if (Fade_Control_Unit.Instance is { } fade)
        {
            fade.Fade_Out();
            yield return Wait.RealSeconds(fade.Fade_Time);
        }

        // Loading a scene sets time going again.
        SceneDirector.LoadAsync(Scene_Folder + Destination).Unawaited();
    }
}
