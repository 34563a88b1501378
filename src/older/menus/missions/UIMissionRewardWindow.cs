/// <summary>The coins for winning a mission for the first time.</summary>
public sealed class UIMissionRewardWindow : CoinRewardWindow
{
    protected override int UsualReward => 200;

    protected override int MultipliedReward => 600;
}
