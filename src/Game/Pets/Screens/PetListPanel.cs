/*
 * Lists the pets in the order PetDataManager sorts them, one PetListItem each. Any unlock, answer
 * about the home or a pet's state, or change of language runs the same Refresh, which fills all
 * rows and the count anew.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>All pets of the game: which ones the player has, and what can be done with each.</summary>
public sealed class PetListPanel : Component
{
    public SceneObject Content = null!;
    public Text ProgressText = null!;

    private PieceTray rows = null!;

    private static PetDataManager Pets => PetDataManager.Instance;

    private static PetHomeManager Home => PetHomeManager.Instance;

    protected override void OnStart()
    {
        // Has to exist before the first Refresh, which fills it.
        rows = new PieceTray(Content, "prefab/UI/Pet/Parts/PetListItem");
        this.Listen(Pets.PetUnlocked, _ => Refresh());
        this.Listen(Home.HomeAnswered, _ => Refresh());
        this.Listen(Home.PetStateAnswered, _ => Refresh());
        this.Listen(LanguageManager.LanguageChanged, Refresh);
        Refresh();
    }

    private void Refresh()
    {
        rows.Fill<PetListItem, PetData>(Pets.GetAllSortedPetDatas(), (row, pet) => row.Show(pet));
        ProgressText.Text = $"{Texts.Get(TextId.PetsAtHome)} {PetUi.HomeCount}";
        // Hides the text's parent, and so the count with its surroundings, while there are no pet
        // points.
        ProgressText.Owner.Parent!.SetActive(Home.GetAllPetPoints().Count > 0);
    }

    private void OnClose() => UIManager.Instance.HideUI(GameState.PetListPanel);
}
