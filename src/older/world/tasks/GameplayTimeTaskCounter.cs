/// <summary>Counts the minutes spent in its scene, however slowly the game's own time passes.</summary>
public sealed class GameplayTimeTaskCounter : TaskCounter
{
    private const float SecondsInAMinute = 60f;

    protected override TaskID Task => TaskID.TarnwickEnjoyer;

    protected override void WhenStarted() => StartRoutine(CountMinutes());

    private IEnumerator<Wait> CountMinutes()
    {
        while (true)
        {
            yield return Wait.RealSeconds(SecondsInAMinute);
            Count();
        }
    }
}
