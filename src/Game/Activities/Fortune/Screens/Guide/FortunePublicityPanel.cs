/*
 * Fills a poster with the tower's time, its kit and its character, once, when the panel starts.
 * Its two ways onward, to the activity and to the kit's details, both go through LeaveHomeFor,
 * while the close button hides just the poster.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Announces the tower once a day.</summary>
public sealed class FortunePublicityPanel : Component
{
    public Text ActivityTimeText = null!;
    public RewardPicture ActivityImg = null!;
    public Image RarityImg = null!;
    public RewardPicture RoleImg = null!;

    private static FortuneManager Tower => FortuneManager.Instance;

    protected override void OnStart()
    {
        ActivityTimeText.Text = Tower.GetPosterTime();
        ActivityImg.ShowKit((Kit)Tower.GetLevelKitId());
        RarityImg.Sprite = RarityManager.Instance.GetKitRarityIconSpriteByKit((Kit)Tower.GetLevelKitId());
        // Without a character the role picture stays as it is; the kit and the time are already
        // set by then.
        if (Tower.Character is not { } character) return;

        var picture = CharacterPictures.FullBody(character, Tower.GetPieceForm());
        RoleImg.ShowBundle(picture, picture);
    }

    /// <summary>
    /// Closing the home panels and opening the target run in one GoTo callback, in that order. The
    /// poster is in the list, so callers need not close it.
    /// </summary>
    private static void LeaveHomeFor(Action open) => UIManager.Instance.GoTo(() =>
    {
        HomeUi.Close(
            GameState.MainUI, GameState.KitUI, GameState.KitCategoryPanel, GameState.FortunePublicityPanel, GameState.MyWorld);
        open();
    });

    private void OnStartBtnCallBack() =>
        LeaveHomeFor(() => OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.Fortune));

    private void OnSeeKitBtnCallBack() => LeaveHomeFor(Tower.OpenDetails);

    private void OnCloseBtnCallBack() => HomeUi.Close(GameState.FortunePublicityPanel);
}
