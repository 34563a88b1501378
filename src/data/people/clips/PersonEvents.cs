/*
 * Gives clips and the code that listens to them one spelling for each event, so that sounds and
 * hit windows find their moments.
 */
namespace Tarnwick.Data.People.Clips;

using Tarnwick.Data.Posing;

/// <summary>The names of the events in people's clips.</summary>
public static class PersonEvents
{
    public const string Step = Gait.StepEvent;
    public const string Whoosh = "ID_WHOOSH";
    public const string StartHit = "ID_START_HIT";
    public const string Hit = "ID_HIT";
    public const string EndHit = "ID_END_HIT";
    public const string Throw = "ID_THROW";
}
