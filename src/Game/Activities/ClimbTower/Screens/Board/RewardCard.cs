using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>A card of a reward board.</summary>
public sealed class RewardCard : Component
{
    private const float HalfTurn = 0.16f;

    private int shown = LevelRandomTeam.NoCard;
    private bool hasBeenShown;

    public SceneObject Body = null!;
    public SceneObject Back = null!;
    public SceneObject Lock = null!;
    public SceneObject Face = null!;
    public SceneObject Pair = null!;
    public RewardPicture Picture = null!;
    public Text Count = null!;

    /// <summary>In place of the picture on a card that brings nothing.</summary>
    public SceneObject Nothing = null!;
    public Sprite? CoinPicture;

    /// <summary>The number of its cell.</summary>
    internal int Cell { get; set; }

    internal bool IsClosed => shown == LevelRandomTeam.NoCard;

    /// <param name="card">A level, or a code of <see cref="LevelRandomTeam"/>.</param>
    /// <param name="count">The coins or pieces that it has paid.</param>
    /// <param name="pieces">The goods that its tower pays as pieces.</param>
    internal void Show(int card, int count, bool isPaired, GoodsType pieces)
    {
        var isTurning = shown == LevelRandomTeam.NoCard && card >= 0 && Owner.IsActive && hasBeenShown;
        (shown, hasBeenShown) = (card, true);
        Get<Button>()!.Interactable = card == LevelRandomTeam.NoCard;
        if (isTurning) Turn(() => Paint(card, count, isPaired, pieces));
        else Paint(card, count, isPaired, pieces);
    }

    private void Paint(int card, int count, bool isPaired, GoodsType pieces)
    {
        Back.SetActive(card < 0);
        Lock.SetActive(card == LevelRandomTeam.Closed);
        Face.SetActive(card >= 0);
        if (isPaired && !Pair.ActiveSelf) Animate.Scale(Body, 1, 0.4f).From(new Vector3(1.18f)).Ease(Ease.OutBack);
        Pair.SetActive(isPaired);
        Nothing.SetActive(card == LevelRandomTeam.Bomb);
        Picture.Owner.SetActive(card != LevelRandomTeam.Bomb);
        Count.Text = count > 0 ? Texts.Times(count) : "";
        if (card is < 0 or LevelRandomTeam.Bomb) return;
        if (card == LevelRandomTeam.Coins) Picture.Show(CoinPicture);
        else if (card == LevelRandomTeam.Pieces) Picture.ShowGoods(pieces);
        else Picture.ShowLevel((PuzzleName)card);
    }

    private void Turn(Action paint) => Animate.Scale(Body, new Vector3(0, 1.08f, 1), HalfTurn).Ease(Ease.InQuad).OnDone(() =>
    {
        paint();
        Animate.Scale(Body, 1, HalfTurn).Ease(Ease.OutBack);
    });
}
