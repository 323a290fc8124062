/*
 * Fills a poster with the season's time and pet, and leads on to the pass. The way there is handed
 * to UIManager.GoTo as one action, which closes the listed pages before it opens the activity.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Pets;

/// <summary>Announces the season with its pet, and leads to the pass.</summary>
public sealed class PetHomeBattlePublicPanel : Component
{
    public Text ActivityTimeText = null!;
    public Text PetNameText = null!;
    public Image PetImage = null!;
    public Image RarityImage = null!;

    protected override void OnStart()
    {
        ActivityTimeText.Text = PetHomeBattleManager.Instance.GetPosterTime();
        // Without data for the pet, its name and pictures stay as they were, but the time is
        // already written.
        if (PetDataManager.Instance.GetPetDataByPetId(PetHomeBattleManager.Instance.GetPetId()) is not { } pet) return;

        PetNameText.Text = pet.PetName;
        PetImage.Sprite = pet.LoadPetImage();
        RarityImage.Sprite = PetUi.RarityOf(pet);
    }

    private void OnCloseBtnCallBack() => HomeUi.Close(GameState.PetHomeBattlePublicPanel);

    private void OnGotoBtnCallBack() => UIManager.Instance.GoTo(() =>
    {
        HomeUi.Close(
            GameState.MainUI, GameState.KitUI, GameState.KitCategoryPanel, GameState.PetHomeBattlePublicPanel, GameState.MyWorld);
        OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.PetHomeBattle);
    });
}
