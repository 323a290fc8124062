namespace Brenvale.Game.Activities.Hub;

/// <summary>The level that <see cref="CommonRewardKitPanel"/> grants.</summary>
/// <param name="OnClickCallBack">Runs after the dialog has closed.</param>
public sealed record CommonRewardKitDataParam(PuzzleName RewardLevelId, Action? OnClickCallBack = null);
