using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>
/// What waits behind the doors of the top floor: the next model of the kit, or pieces of the character when the player has them all.
/// </summary>
public sealed class FortuneTopShow : Component
{
    private const float SecondsBeforeKit = 3;

    public RewardPicture Prize = null!;
    public Text PrizeText = null!;
    public SceneObject GoOnText = null!;
    public SceneObject Fireworks = null!;

    /// <summary>Takes the piece.</summary>
    public SceneObject FlyCharacterFragmentBtn = null!;

    private FortuneTopPrize prize = null!;

    private bool HasModel => prize.Model != PuzzleName.None;

    private FortuneLotteryDrawPanel Board => Owner.GetAbove<FortuneLotteryDrawPanel>()!;

    internal void Prepare(FortuneTopPrize won)
    {
        prize = won;
        Owner.SetActive(true);
        GoOnText.SetActive(HasModel);
        if (HasModel) Prize.ShowLevel(prize.Model);
        else Prize.Show(FortunePictures.Of(prize.Piece!.Value.ItemId));
        PrizeText.Text = HasModel
            ? LevelNames.Of(prize.Model)
            : Texts.Get(TextId.CharacterPieceName, FortuneTexts.Character(FortuneManager.Instance.GetPieceForm()));
    }

    internal IEnumerator Celebrate()
    {
        Board.Rewards.Refresh(awaited: prize.Piece);
        HomeUi.PlaySound("win");
        if (!HasModel)
        {
            Animate.Shake(Prize.Owner, degrees: 5, swings: 2);
            FlyCharacterFragmentBtn.SetActive(true);
            yield break;
        }

        Fireworks.SetActive(true);
        HomeUi.PlaySound("firework");
        CallLater(OnPrizeClick, SecondsBeforeKit);
        if (prize.Piece is { } piece) yield return Board.Rewards.Collect(Prize.Owner, piece);
    }

    /// <summary>Lets the piece fly to the other rewards, and ends the ride.</summary>
    internal void TakePiece()
    {
        if (!FlyCharacterFragmentBtn.ActiveSelf) return;

        FlyCharacterFragmentBtn.SetActive(false);
        StartRoutine(FlyAndLeave());
    }

    /// <summary>A touch goes on at once.</summary>
    private void OnPrizeClick()
    {
        CancelCalls(OnPrizeClick);
        if (UIManager.Instance.IsOpenPanel(GameState.FortuneRewardKitPanel)) return;

        if (HasModel) UIManager.Instance.ShowUI(GameState.FortuneRewardKitPanel);
        else TakePiece();
    }

    private IEnumerator FlyAndLeave()
    {
        Prize.Owner.SetActive(false);
        yield return Board.Rewards.Collect(Prize.Owner, prize.Piece!.Value);
        Board.StopRide();
    }
}
