/*
 * Answers false for any character, both to whether its lottery runs and to whether it has ended.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>The lottery for the pieces of characters.</summary>
public sealed class CharacterLotteryManager : InnerSingleton<CharacterLotteryManager>
{
    [Pending("gacha")]
    public bool IsActived(CharacterEnum character) => false;

    [Pending("gacha")]
    public bool IsEnd(CharacterEnum character) => false;
}
