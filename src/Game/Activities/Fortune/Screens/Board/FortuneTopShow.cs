using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>What waits behind the doors of the top floor: the next model of the kit, or pieces of the character.</summary>
public sealed class FortuneTopShow : Component
{
    private const float SecondsBeforeKit = 3;

    public RewardPicture Prize = null!;
    public Text PrizeText = null!;
    public SceneObject Fireworks = null!;

    private bool hasModel;

    internal void Prepare(FortuneTopPrize prize)
    {
        hasModel = prize.Model != PuzzleName.None;
        Owner.SetActive(true);
        if (hasModel) Prize.ShowLevel(prize.Model);
        else Prize.Show(FortunePictures.Of(prize.Piece!.Value.ItemId));
        PrizeText.Text = hasModel
            ? LevelNames.Of(prize.Model)
            : Texts.Get(TextId.CharacterPieceName, FortuneTexts.Character(FortuneManager.Instance.GetPieceForm()));
    }

    internal void Celebrate()
    {
        HomeUi.PlaySound("win");
        Fireworks.SetActive(true);
        CallLater(OnPrizeClick, SecondsBeforeKit);
    }

    /// <summary>A touch goes on at once.</summary>
    private void OnPrizeClick()
    {
        CancelCalls(OnPrizeClick);
        if (UIManager.Instance.IsOpenPanel(GameState.FortuneRewardKitPanel)) return;

        if (hasModel) UIManager.Instance.ShowUI(GameState.FortuneRewardKitPanel);
        else Owner.GetAbove<FortuneLotteryDrawPanel>()!.OnExitHandler();
    }
}
