using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>Explains the gift track.</summary>
public sealed class GachaGiftHelpPanel : Component
{
    public Text ItemText1 = null!;

    protected override void OnStart() =>
        ItemText1.Text = LanguageManager.WithLines($"1. {Texts.Get(TextId.GiftTrackCounts)}\n\n{Texts.Get(TextId.GiftTrackSurprise)}");

    private void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.GachaGiftHelpPanel);
}
