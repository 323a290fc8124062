namespace Brenvale.Protocol;

/// <summary>A step of the token exchange.</summary>
/// <param name="exchageNum">The tokens that it takes. They are not spent.</param>
public sealed record TowerScoreData(int id, int exchageNum, TowerTokenTaskStatus status, List<TowerRewardData> towerAwardList);
