using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>
/// The first visit to the island: the first pet greets, has found some tokens, and the way to the furniture begins. Whoever left in the
/// middle goes on there; the server gives nothing twice.
/// </summary>
internal sealed class PetHomeGuide(PetHomeOperatorUI screen)
{
    private const int Welcome = 2;
    private const int Collect = 3;
    private const int Build = 5;
    private const int FirstArea = 1;

    private bool isPetAsked;

    private static PetHomeManager Home => PetHomeManager.Instance;

    public void Start()
    {
        screen.Listen(Home.PetGuideClosed, AskForPet);
        screen.Listen(Home.LevelRewardClosed, PointAtBuilding);
        if (Home.GetAllPetPoints().Exists(point => !point.IsFree())) AskForPet();
        else UIManager.Instance.ShowUI(GameState.PetGetGuidePanel, UIGroup.SECOND);
    }

    /// <summary>The home may also be fetched in the background, which begins nothing anew.</summary>
    public void OnHome()
    {
        if (!isPetAsked) return;

        isPetAsked = false;
        if (Home.GetAreaState(FirstArea) == AreaPoint.Open) PointAtBuilding();
        else Speak(Welcome, TextId.HomeGuideWelcome, null, PointAtTokens);
    }

    /// <summary>Nothing can be touched while the tokens fly.</summary>
    public void OnCollected() => GuideMgr.Instance.Show(UIGroup.SECOND, new(GuideIdType.PetHome, Collect, PresentFirstLevel)
    {
        ClosesAfter = CommonAnimation.Seconds,
        CompletesOnTimeout = true,
        HidesShade = true,
        HidesHand = true,
    });

    /// <summary>Presents what the first level brings, and goes on when that was seen.</summary>
    private void PresentFirstLevel()
    {
        var reward = Home.GetHomeLevelRewardList().Find(reward => reward is { id: 1, rewardId: > 0 });
        if (reward is null) PointAtBuilding();
        else Present(reward);
    }

    private void AskForPet()
    {
        isPetAsked = true;
        Home.RequestGetGlobalData(isNewGuide: true, isMainUi: true);
    }

    private static void Present(HomeLevelReward reward) => UIManager.Instance.ShowUIWithInputData(
        GameState.PetHomeLevelRewardPanel, UIGroup.SECOND,
        new PetHomeLevelRewardData((PetHomeLevelRewardType)reward.rewardType, reward.rewardId, IsFromGuide: true));

    private static void Speak(int step, int text, SceneObject? target, Action then) => GuideMgr.Instance.Show(
        UIGroup.SECOND, GuideStep.Spoken(GuideIdType.PetHome, step, Texts.Get(text), then) with
        {
            Target = target,
            HidesHand = target == null,
            HeadSprite = PetDataManager.Instance.GetGuidePetSprite(),
        });

    private void PointAtTokens()
    {
        if (Home.GetWaitingTokens() == 0) PresentFirstLevel();
        else Speak(Collect, TextId.HomeGuideCollect, screen.ReceiveTokenBtn.Owner, screen.OnClickReceiveBtnCallback);
    }

    private void PointAtBuilding() => GuideMgr.Instance.Show(
        UIGroup.SECOND, new(GuideIdType.PetHome, Build, screen.OnItemBtnCallBack) { Target = screen.BuildBtnObj });
}
