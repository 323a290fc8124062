/*
 * Loads a rank list in pages of ten and draws its rows, the podium hints and the player's own row.
 * OnStart asks for the first page through the subclass's Request; the subclass passes a good reply
 * to Show and calls OfferRetry for a bad one. Show counts the places in loaded, which fixes where
 * the next request starts, and gives the view LoadPage as the way to more. A failed page leaves
 * loaded alone, so a retry asks for the same places.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Profile;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>What the arena's two rank lists share. Their pages come as the player reaches the end.</summary>
public abstract class ArenaRankPage : DataPanelBase
{
    private const int PageSize = 10;

    /// <summary>
    /// Places shown so far, without the player's own row; also the index of the next place to ask
    /// for.
    /// </summary>
    private int loaded;

    public Text Title = null!;
    public RankListView View = null!;

    /// <summary>Tells one of the first three where to choose the character that everybody sees.</summary>
    public SceneObject ChangeCharacterObj = null!;

    /// <summary>Explains badges.</summary>
    public RewardTip Tip = null!;

    protected static ArenaManager Arena => ArenaManager.Instance;

    protected static UIManager Ui => UIManager.Instance;

    /// <summary>
    /// Meant to be read after Show has added the page: 10 loaded places still count as the first
    /// page, 11 do not.
    /// </summary>
    protected bool IsFirstPage => loaded <= PageSize;

    public override void Init(object? data)
    {
    }

    public override void Reset()
    {
    }

    protected override void OnStart() => LoadPage();

    /// <summary>Asks for places from 0, both ends included.</summary>
    protected abstract void Request(int start, int end);

    /// <param name="rows">The places, and then the player's own row.</param>
    protected void Show(List<ArenaRankListItemData> rows)
    {
        var places = rows.SkipLast(1).ToList();
        loaded += places.Count;
        if (IsFirstPage) ChangeCharacterObj.SetActive(rows is [.., { rank: >= 0 and < 3 }]);
        // Ranks count from 0, so rank 0 becomes place 1; a negative rank gets no place text.
        if (rows is [.., var own])
            View.ShowOwn(Read(own) with { PlaceText = own.rank >= 0 ? TowerRankListPanel.ShortPlace(own.rank + 1) : null });
        // A short page ends the list: after 7 places no loader is passed. A full page passes one
        // while the total is below the most places kept.
        if (loaded == 0) View.Explain(Texts.Get(TextId.RankListEmpty));
        else View.Add(places.Select(Read), places.Count == PageSize && loaded < Arena.MaxRetentionOfPlayerData ? LoadPage : null);
    }

    protected void OfferRetry()
    {
        View.Explain("");
        RequestDialogs.AskToRetry(TextId.NoConnection, LoadPage, GiveUp);
    }

    private void GiveUp()
    {
        // The dialog's answer can come after the panel is gone. Places already loaded stay without
        // a message, and LoadPage is handed over for another try.
        if (!IsDestroyed) View.Explain(loaded == 0 ? Texts.Get(TextId.NoConnection) : "", LoadPage);
    }

    protected void OnRuleBtnCallBack() => Ui.Show<TheRulePanel>(GameState.TheRulePanel, UIGroup.SECOND).OrNone()
        ?.Init(Texts.Get(TextId.KitRanking), Texts.Get(TextId.ArenaRankRules), true, true);

    private void OnClickChangeCharacter() =>
        HomeUi.Tell($"{Texts.Get(TextId.ArenaTopThree)}\n{Texts.Get(TextId.ArenaChooseFavourite)}", Texts.Get(TextId.KitGotIt));

    private static RankedPlayer Read(ArenaRankListItemData row) =>
        new($"{row.id}", row.rank + 1, row.name, PlayerAvatar.HeadNamed(row.avatar), PlayerAvatar.FrameNamed(row.avatarFrame))
        {
            Score = Texts.Labelled(TextId.HonorPoints, row.score),
            Character = (CharacterEnum)row.charactor,
            Form = (CharacterForm)row.charactorColor,
            Pet = (PetEnum)row.petId,
            Tier = Arena.ComputeTierByHonorScore(row.score),
            Badges = row.achievementId,
        };

    /// <summary>
    /// Both ends are included: with 0 loaded it asks for 0 to 9, then for 10 to 19.
    /// </summary>
    private void LoadPage() => Request(loaded, loaded + PageSize - 1);
}
