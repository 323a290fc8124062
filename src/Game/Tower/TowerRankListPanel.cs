/*
 * Loads the ranks of the current tower and shows the player's own row above or apart from the
 * list. Show turns each row into a RankedPlayer through Read, then replaces the place and score of
 * the own row where they need another form. ShortPlace and Read touch no state of the panel, so
 * other code can use them too.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Profile;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>The ranking of the tower that the player is in.</summary>
public sealed class TowerRankListPanel : Component
{
    /// <summary>Far places are scaled by a setting of the server, and shown roughly.</summary>
    private const int FirstScaledPlace = 5000;

    public Text Title = null!;
    public RankListView View = null!;

    /// <summary>As in "10K+" for a place beyond the first thousand.</summary>
    public static string ShortPlace(int place)
    {
        // A scale below 1 is ignored, and so is any scale up to place 5000. With a scale of 3,
        // place 5000 stays and gives "999+", while 5001 becomes 15003 and gives "10K+".
        var scale = CommonConfigManager.Instance.GetArenaRankListShowParameter();
        var shown = place > FirstScaledPlace && scale >= 1 ? place * scale : place;
        return shown switch
        {
            < 999 => $"{shown}",
            <= 10_000 => "999+",
            <= 100_000 => "10K+",
            <= 200_000 => "100K+",
            <= 300_000 => "200K+",
            _ => "1M+",
        };
    }

    protected override void OnStart()
    {
        Title.Text = Texts.Get(TextId.RankingOf, TowerLook.NameOf(TowerDataManager.Instance.Current));
        TowerDataManager.Instance.LoadRanks(Show);
    }

    private void Show(TowerRankContentData ranks)
    {
        // The ranks arrive through a callback, by which time the panel may be gone.
        if (IsDestroyed) return;

        var own = Read(ranks.myRank);
        // A place of 0 or less means unranked and leaves the place text null; a score of 0 or less
        // shows a text in place of floor 0.
        View.ShowOwn(own with
        {
            PlaceText = own.Place > 0 ? ShortPlace(own.Place) : null,
            Score = ranks.myRank.score > 0 ? own.Score : Texts.Get(TextId.RankNone),
        });
        if (ranks.rankList.Count == 0) View.Explain(Texts.Get(TextId.RankListEmpty));
        else View.Add(ranks.rankList.Select(Read));
    }

    /// <summary>
    /// The score of a row is a floor number, so it is worded as a floor.
    /// </summary>
    internal static RankedPlayer Read(TowerRankListItemData row) =>
        new($"{row.id}", row.rank, row.name, PlayerAvatar.HeadNamed(row.avatar), PlayerAvatar.FrameNamed(row.avatarFrame))
        {
            Score = Texts.Get(TextId.TowerFloor, row.score),
            Character = (CharacterEnum)row.charactor,
            Form = (CharacterForm)row.charactorColor,
            Pet = (PetEnum)row.petId,
        };

    private void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.TowerRankListPanel);
}
