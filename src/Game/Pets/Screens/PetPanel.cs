/*
 * Holds what dialogs about one pet share. Init turns the input into Pet through Find, and OnStart
 * then calls the subclass's Show, so Init has to run first. A subclass supplies State and Show,
 * and overrides Find if its input is not a pet id.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>A dialog about one pet.</summary>
public abstract class PetPanel : DataPanelBase
{
    protected PetData? Pet { get; private set; }

    protected abstract GameState State { get; }

    protected static UIManager Ui => UIManager.Instance;

    public sealed override void Init(object? data) => Pet = Find(data);

    public override void Reset()
    {
    }

    /// <summary>
    /// Takes the id as PetEnum or as a plain int; other input, null included, gives no pet.
    /// </summary>
    protected virtual PetData? Find(object? data) => data switch
    {
        PetEnum pet => PetDataManager.Instance.GetPetDataByPetId(pet),
        int id => PetDataManager.Instance.GetPetDataByPetId((PetEnum)id),
        _ => null,
    };

    /// <summary>Fills the texts and pictures: at first, and when the language changes.</summary>
    protected abstract void Show(PetData pet);

    protected override void OnStart()
    {
        Refresh();
        this.Listen(LanguageManager.LanguageChanged, Refresh);
    }

    protected void Close() => Ui.HideUI(State);

    private void Refresh()
    {
        // Without a pet Show is not called, so subclasses can rely on getting one.
        if (Pet is not null) Show(Pet);
    }
}
