/// <summary>Thanks the player for a vote.</summary>
public sealed class UIThanksForVotingWindow : UIServiceWindow;
