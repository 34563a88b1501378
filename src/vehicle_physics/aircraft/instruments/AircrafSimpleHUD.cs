/*
 * Drives an aircraft's instruments from a FlightScript. In each physics step the Show methods read
 * the model, move a stored reading part of the way towards the new one and write it to the
 * display. The filter shares thus count physics steps, not drawn frames. The stored readings
 * outlive disabling; only the shown gear state is forgotten on enabling. When the HUD is inactive
 * or its model is gone, the displays keep their last contents.
 */
namespace Corvane.AircraftPhysics;

using Tarnwick.Engine.UI;

/// <summary>
/// An aircraft's instruments. Each shows offset + amplitude x its reading, and closes its filter factor's share of the gap in a step.
/// Any display may be left out.
/// </summary>
public sealed partial class AircrafSimpleHUD : Component
{
    private const float MarkerUnitsPerDegree = 8.4f;

    public bool isActive = true;
    public FlightScript? flightScript;

    public bool useHeading = true;
    public float headingAmplitude = 1f, headingOffSet, headingFilterFactor = 0.1f;
    public Label? headingTxt;

    public bool useAltitude = true;
    public float altitudeAmplitude = 10f, altitudeOffSet, altitudeFilterFactor = 0.5f;
    public Label? altitudeTxt;

    public bool useSpeed = true;
    public float speedAmplitude = 10f, speedOffSet, speedFilterFactor = 0.25f;
    public Label? speedTxt;

    public bool useGlidePath = true;
    public float glidePathFilterFactor = 0.1f, glideXDeltaClamp = 600f, glideYDeltaClamp = 700f;
    public float alphaAmplitude = 1f, alphaOffSet, alphaFilterFactor = 0.25f;
    public float betaAmplitude = 1f, betaOffSet, betaFilterFactor = 0.25f;
    public UiRect? glidePath;

    private float heading, altitude, speed, alpha, beta;

    static AircrafSimpleHUD() => Runtime.OnReset(static () => current = null);

    public static AircrafSimpleHUD? current { get; private set; }

    /// <summary>
    /// The first HUD created holds the place until one is enabled. Disabling doesn't clear current,
    /// so a destroyed HUD may still be in it and has to be ruled out here.
    /// </summary>
    protected override void WhenCreated() => current = current.IfAlive() ?? this;

    protected override void WhenEnabled() => (current, _shownGear) = (this, null);

    protected override void EachPhysicsStep()
    {
        if (!isActive || !flightScript.IsAlive())
            return;

        ShowHeading(flightScript);
        ShowFlightPath(flightScript);
        ShowAltitudeAndSpeed(flightScript);
        ShowEngine(flightScript);
        ShowFuel(flightScript);
        ShowFlaps(flightScript);
        ShowGear(flightScript);
        if (useBrake)
            brakeTxt?.SceneObject.SetActive(flightScript.getIsBraking());
    }

    private void ShowHeading(FlightScript model)
    {
        if (!useHeading)
            return;

        float reading = headingOffSet + headingAmplitude * model.Transform.Angles.Y;
        // LerpAngle goes the short way round: from 350 towards 10, a share of 0.1 gives 352, not
        // 316. Repeat brings the result back below 360.
        heading = Maths.Repeat(Maths.LerpAngle(heading, reading, headingFilterFactor), 360f);
        // Rounding can turn 359.6 into 360, which the remainder shows as 000.
        headingTxt?.Text = $"{Maths.RoundToInt(heading) % 360:000}";
    }

    private void ShowFlightPath(FlightScript model)
    {
        if (!useGlidePath || glidePath is null)
            return;

        (float attack, float sideslip) = FlightScript.AirflowAngles(model.getSpeed());
        alpha = Maths.Lerp(alpha, alphaOffSet + alphaAmplitude * attack, alphaFilterFactor);
        beta = Maths.Lerp(beta, betaOffSet + betaAmplitude * sideslip, betaFilterFactor);
        var reach = new Vector2(glideXDeltaClamp, glideYDeltaClamp);
        // An attack of 5 degrees puts the marker's target at y = -42, as 5 x 8.4 = 42. The default
        // limits are reached at about 71 degrees sideways and 83 up or down.
        var place = Vector2.Clamp(new Vector2(beta, -alpha) * MarkerUnitsPerDegree, -reach, reach);
        // A second smoothing, on top of those of alpha and beta. The target is limited first, so
        // the marker glides to the edge.
        glidePath.Offset = Maths.Lerp(glidePath.Offset, place, glidePathFilterFactor);
    }

    private void ShowAltitudeAndSpeed(FlightScript model)
    {
        if (useAltitude)
        {
            // At the defaults an altitude of 50 aims for 500, and a display at 0 shows 250 after
            // one step.
            altitude = Maths.Lerp(altitude, altitudeOffSet + altitudeAmplitude * model.getAltitude(), altitudeFilterFactor);
            // Padding to five characters right-aligns the number as its digits come and go.
            altitudeTxt?.Text = $"{Maths.RoundToInt(altitude),5}";
        }

        if (useSpeed)
        {
            speed = Maths.Lerp(speed, speedOffSet + speedAmplitude * model.getForwardSpeed(), speedFilterFactor);
            speedTxt?.Text = $"{Maths.RoundToInt(speed),5}";
        }
    }
}
