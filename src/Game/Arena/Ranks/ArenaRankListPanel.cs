/*
 * Shows the running week in the paged list of ArenaRankPage and leads to the list of the week
 * before. Pages are asked for through Request and answered by signal in OnPage, which also decides
 * whether the button to last week appears. Opening that list hides the podium figures here, and
 * its LastRanksClosed signal brings them back, so the two must stay paired.
 */
using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The rank list of the running week, with the way to last week's.</summary>
public sealed class ArenaRankListPanel : ArenaRankPage
{
    public SceneObject LastWeekBtn = null!;
    public SceneObject LikeDot = null!;

    protected override void OnCreated()
    {
        this.Listen(Arena.RanksAnswered, OnPage);
        this.Listen(Arena.LikesChanged, RefreshDot);
        this.Listen(Arena.LastRanksClosed, () => ShowFigures(true));
        this.Listen(LanguageManager.LanguageChanged, RefreshTitle);
        // Stays hidden until a reply reports preRankStaus 1; a failed request leaves it as it was.
        LastWeekBtn.SetActive(false);
        RefreshTitle();
        RefreshDot();
    }

    protected override void Request(int start, int end) => Arena.RequestArenaRankListData(start, end);

    private void RefreshTitle() =>
        Title.Text = $"{Texts.Get(TextId.RankingOf, Texts.Get(TextId.KitArena).Trim())}\n<size=22>{Arena.GetArenaName()}</size>";

    private void RefreshDot() => LikeDot.SetActive(Arena.GetLeftLikeCount() > 0);

    private void OnPage(RemoteCallBackState state, ArenaRankDataParse? reply)
    {
        if (state != RemoteCallBackState.SUCCESS || reply is not { code: 0, data: { } data })
        {
            OfferRetry();
            return;
        }

        Show(data.rankList);
        LastWeekBtn.SetActive(data.preRankStaus == 1);
        // First step of the guide; its tap opens last week's list with true, which lets that panel
        // go on with step 2.
        if (data.preRankStaus == 1 && !GuideMgr.Instance.IsModuleFinishAll(GuideModuleKeys.ArenaLike, false)) GuideToLikes();
    }

    private void GuideToLikes() => GuideMgr.Instance.Show(
        UIGroup.SECOND, new GuideStep(GuideModuleKeys.ArenaLike, 1, () => OpenLastWeek(isFromGuide: true))
        {
            Target = LastWeekBtn,
            OnlyLoadLocal = false,
        }.Saying(Texts.Get(TextId.CharacterGuideLook)));

    private void OnClickLastRankList() => OpenLastWeek(isFromGuide: false);

    private void OpenLastWeek(bool isFromGuide)
    {
        // Hidden before the other list opens; LastRanksClosed undoes it.
        ShowFigures(false);
        Ui.ShowUIWithInputData(GameState.ArenaRankLastSeasonListPanel, UIGroup.SECOND, isFromGuide);
    }

    /// <summary>The figures would stand before the other list.</summary>
    private void ShowFigures(bool areShown) => View.Podium.ForEach(step => step.Stand.SetActive(areShown));

    private void OnCloseBtnCallBack() => Ui.HideUI(GameState.ArenaRankListPanel);
}
