/*
 * Keeps a label in step with the state of one AI tank. Get_AI_Script binds the tank and reveals
 * the row; from then on AfterUpdates derives state, colour and countdown, and writes the label
 * only when the state or the seconds differ from those last shown. Once the tank's root object is
 * gone, the label keeps its last text.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.UI;

/// <summary>On a label: says what one AI tank is doing.</summary>
public sealed class UI_AIState_Control_Unit : Component
{
    public Color Patrol_Color = Color.White;
    public Color Attack_Color = new(1f, 0f, 0f);
    public Color Lost_Color = new(1f, 0f, 1f);
    public Color Dead_Color = new(0f, 0f, 0f);
    public Color Respawn_Color = new(0f, 0f, 0f);
    public string Patrol_Text = "Patrol";
    public string Attack_Text = "Attack";
    public string Lost_Text = "Lost";
    public string Dead_Text = "Dead";
    public string Respawn_Text = "Respawn";

    /// <summary>What holds the label. It is shown once there is a tank to tell of.</summary>
    public SceneObject? Row;

    private Label thisText = null!;
    private AI_Unit? aiScript;
    private Respawn_Controller_Unit? respawnScript;
    private Transform? aiRootTransform;
    /// <summary>
    /// What the label last said. Binding a tank resets it to a null state, which matches no real
    /// one and so forces the first write.
    /// </summary>
    private (string? State, int? Seconds) shown;

    public void Get_AI_Script(AI_Unit ai)
    {
        (aiScript, aiRootTransform, respawnScript, shown) = (ai, ai.Transform.Root, ai.GetInParents<Respawn_Controller_Unit>(), default);
        Row?.SetActive(true);
        if (ai.Settings_Script.Tank_Name.Length == 0)
            ai.Settings_Script.Tank_Name = aiRootTransform.Name;
    }

    protected override void WhenStarted() => (thisText = Require<Label>()).Text = "";

    protected override void AfterUpdates()
    {
        if (aiScript is not null && aiRootTransform.IsAlive())
            Control_Appearance(aiScript, aiRootTransform.IsWreck());
    }

    private void Control_Appearance(AI_Unit ai, bool isWreck)
    {
        (string state, Color color, int? seconds) =
            isWreck && respawnScript is { Respawn_Times: > 0 } ? (Respawn_Text, Respawn_Color, null)
            : isWreck ? (Dead_Text, Dead_Color, null)
            : ai.Action_Type == AI_Unit.Patrolling ? (Patrol_Text, Patrol_Color, null)
            : ai.Detect_Flag ? (Attack_Text, Attack_Color, null)
            : (Lost_Text, Lost_Color, (int?)Maths.CeilingToInt(ai.Losing_Count));
        if (shown == (state, seconds))
            return;

        shown = (state, seconds);
        (thisText.Text, thisText.Color) = ($"{ai.Settings_Script.Tank_Name} = {state} {seconds}", color);
    }
}
