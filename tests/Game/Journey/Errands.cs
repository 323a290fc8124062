/*
 * Scripts the traveller's visits to mail, gachas, tasks and activities as sequences of taps.
 * Except for Learn, which goes on from the current screen, the public errands pass through
 * TapFromHome, directly or by OpenTab; it settles on my world first, so they can follow one
 * another without cleaning up. Many therefore end on the screen they opened and leave the way back
 * to whatever settles next.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.LostPieces;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Tests.Journey;

/// <summary>What the traveller does between the levels. Each errand starts in my world.</summary>
internal sealed class Errands(Traveller traveller)
{
    /// <summary>
    /// Bounds the search in OpenTab, so that a tab which never comes into sight cannot keep the
    /// test dragging for ever.
    /// </summary>
    private const int MostTabDrags = 6;

    public void EmptyMailbox() => TapFromHome("MailEnter", "GetAllBtn", "AllRewards/ConfirmBtn");

    public void LookAtKitsAndExplore() => TapFromHome("KitBtn", "ExploreBtn");

    public void LookAtInvitations() => TapFromHome("InviteEnter");

    public void DrawTenDaily() => TapFromHome("dailyGachaBtnObj", "SceneTenBtn", "YesBtn");

    public void MakeAWish() => TapFromHome("GachaEnter", "WishBtn0", "YesBtnObj");

    public void DrawForFreeInBothGachas()
    {
        TapFromHome("dailyGachaBtnObj", "HardcoreButton");
        TapFromHome("GachaEnter", "HardcoreButton");
        // The same button is wanted twice here, so the traveller has to be back on the gacha
        // panel, with the first draw's result gone, before the second tap. That makes three draws
        // a day: one in the daily gacha and two in this one.
        traveller.SettleOn(GameState.GachaPanel);
        traveller.Tap("HardcoreButton");
    }

    public void LearnActivity(OverallActivityType activity, GuideIdType guide)
    {
        OpenTab(activity);
        Learn(guide);
    }

    /// <summary>One introduces the Sky Tower, a later visit the towers of the properties.</summary>
    public void LearnTowers(GuideIdType guide)
    {
        TapFromHome("ExploreBtn", "Tower");
        Learn(guide);
    }

    /// <summary>Follows a guide that starts on this screen to its end.</summary>
    public void Learn(GuideIdType guide) =>
        traveller.Reach($"the end of the guide {guide}", () => GuideHelper.Instance.IsGuideFinished(guide));

    public void LookAtCharacter(CharacterEnum character)
    {
        TapFromHome("ImageForCharactersGuideObj");
        traveller.SettleOn(GameState.CharactorsPanel);
        // The character is picked by the name the player reads, so the id must be known to the
        // manager and the name must be visible in the list.
        traveller.TapText(CharacterDataManager.Instance.GetCharacterDataById(character)!.GetCommonName());
    }

    /// <summary>The arena leads a player who fought last week to its winners.</summary>
    public void LearnArenaLikes()
    {
        TapFromHome("ExploreBtn", "Arena");
        Learn(GuideIdType.ArenaLike);
        traveller.Tap("CommonDialog/YesBtnObj");
    }

    public void GoToTheIsland()
    {
        TapFromHome("petHomeBtnObj");
        traveller.SettleOn(GameState.PetHomeOperatorUI);
    }

    /// <summary>The album's first jigsaw, which a few diamonds solve.</summary>
    public void SolveAPhotoOfTheAlbum()
    {
        OpenTab(OverallActivityType.LostPieces);
        traveller.Tap("LostPiecesGuidePanel/StartBtn", "ActivityPuzzle1", "SkipButton", "YesBtnObj");
        traveller.Wait(6);
        traveller.Tap("JigsawPuzzlePanel/CloseBtn");
        traveller.SettleOn(GameState.OverallActivtyBar);
        // The count is exact, so this errand suits only a player who had not finished a level of
        // stair 0 before.
        Assert.Equal(1, ClimbTowerLostPiecesActivityManager.Instance.GetFinishedLevelsInStair(0));
    }

    public void ClaimTasks()
    {
        TapFromHome("DailyTaskEnter");
        traveller.ClaimAll("receiveBtn");
        traveller.ClaimAll("CanReceiveObj");
        traveller.Tap("WeeklyTab");
        traveller.ClaimAll("receiveBtn");
    }

    public void ClaimAchievements()
    {
        TapFromHome("AchievementBtn");
        traveller.ClaimAll("imgGift");
        traveller.Tap("SystemTab");
        traveller.ClaimAll("imgGift");
    }

    private void OpenTab(OverallActivityType activity)
    {
        TapFromHome("OverallActivityEnter");
        traveller.SettleOn(GameState.OverallActivtyBar);
        var tab = $"Toggle_Item_{OverallActivityManager.Instance.GetOverallActivitySortID(activity)}";
        // A tab already in sight costs no drag, and one that appears after two drags ends the loop
        // at drags = 2. After six drags without success nothing is tapped, and the caller goes on
        // with the tab that is open.
        for (var drags = 0; drags < MostTabDrags && !traveller.Sees(tab); drags++) traveller.DragLeft("toggleRoot");
        if (traveller.Sees(tab)) traveller.Tap(tab);
    }

    private void TapFromHome(params string[] controls)
    {
        traveller.SettleOn(GameState.MyWorld);
        traveller.Tap(controls);
    }
}
