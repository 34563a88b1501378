/*
 * Shows the speed of the tank given to Get_Drive_Script and, for a manual one, lights the icon of
 * its gear. AfterUpdates polls the speed, while gear changes have to be reported through
 * Get_Current_Step. When the tank disappears, the speed is set to 0 once and polling stops until
 * another tank is given.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.UI;

/// <summary>The speed of the selected tank and, where it is driven in steps, its gear.</summary>
public sealed class UI_Speed_Indicator_Control_Unit : SceneUnit<UI_Speed_Indicator_Control_Unit>
{
    private const int LowestStep = -2;
    private const float KilometresAnHour = 3.6f;

    public SceneObject? Manual_Parent;
    public SceneObject? Automatic_Parent;

    /// <summary>One for each gear, from the fastest reverse upwards.</summary>
    public Image[] Icon_Images = [];

    public Color Enabled_Color = new(0f, 0f, 1f);
    public Color Disabled_Color = new(0f, 0f, 1f, 0.3f);
    public Label Speed_Text = null!;
    public SoundSource? This_AudioSource;
    public SoundClip? Sound_Clip;

    private Drive_Control_Unit? driveScript;
    private bool isWorking;
    /// <summary>
    /// Null until the first speed is written, so that even a 0 gets through.
    /// </summary>
    private int? shownSpeed;

    public void Get_Drive_Script(Drive_Control_Unit drive, bool isManual, int step)
    {
        (driveScript, isWorking) = (drive, true);
        Manual_Parent?.SetActive(isManual);
        Automatic_Parent?.SetActive(!isManual);
        if (isManual)
            Get_Current_Step(step);
    }

    public void Get_Current_Step(int step)
    {
        // Steps start at -2 and icons at 0, so step 0 lights icon 2. A step outside the array
        // lights none.
        for (int i = 0; i < Icon_Images.Length; i++)
            Icon_Images[i].Color = i == step - LowestStep ? Enabled_Color : Disabled_Color;

        This_AudioSource?.PlayOnce(Sound_Clip);
    }

    public void Update_Speed_Text(int speed)
    {
        if (speed != shownSpeed)
            (shownSpeed, Speed_Text.Text) = (speed, $"{speed} km/h");
    }

    protected override void AfterUpdates()
    {
        if (!isWorking)
            return;

        isWorking = driveScript.IsAlive();
        if (!isWorking)
            Get_Current_Step(LowestStep);

        // The cast drops the fraction: 5.5 metres a second is 19.8 km/h and reads 19.
        Update_Speed_Text(isWorking ? (int)(driveScript!.Current_Velocity * KilometresAnHour) : 0);
    }
}
