/*
 * Puts "1." before the text on counts and adds the surprise text, from which GachaGiftPanel strips
 * "2." to show it alone.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>Explains the gift track.</summary>
public sealed class GachaGiftHelpPanel : Component
{
    public RuleList Rules = null!;

    protected override void OnStart() =>
        Rules.Show(LanguageManager.WithLines($"1. {Texts.Get(TextId.GiftTrackCounts)}\n{Texts.Get(TextId.GiftTrackSurprise)}"));

    private void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.GachaGiftHelpPanel);
}
