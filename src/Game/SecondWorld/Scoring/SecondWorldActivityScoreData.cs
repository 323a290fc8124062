namespace Brenvale.Game.SecondWorld;

/// <summary>The score that an activity's level aims at, and the points that its player brings along.</summary>
public sealed record SecondWorldActivityScoreData(int TotalScore, int GoalScore);
