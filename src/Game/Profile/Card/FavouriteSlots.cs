using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Protocol;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>The slots of a player's favourite characters.</summary>
public sealed class FavouriteSlots : Component
{
    private static CharacterDataManager Characters => CharacterDataManager.Instance;

    private List<PlayerCharacterItem> Slots => Owner.GetAllBelow<PlayerCharacterItem>(withInactive: true);

    /// <summary>The player has no favourite yet.</summary>
    public bool AreFree => Own.Count == 0;

    private static List<CharacterData> Own =>
        Characters.AllCharacterDatas.FindAll(character => character.IsFavourite() && character.IsUnlocked());

    public void ShowOwn()
    {
        var favourites = Own;
        foreach (var (index, slot) in Slots.Index()) slot.ShowOwn(favourites.ElementAtOrDefault(index));
    }

    public void Show(List<PlayerLoverChar> favourites)
    {
        foreach (var (index, slot) in Slots.Index()) slot.Show(favourites.ElementAtOrDefault(index));
    }

    /// <summary>Leads to where favourites are chosen: the first favourite, else the last owned character, else the list of all.</summary>
    public void OnChangeClick()
    {
        var owned = Characters.AllCharacterDatas.FindAll(character => character.IsUnlocked() && character.IsOpen());
        if ((owned.Find(character => character.IsFavourite()) ?? owned.LastOrDefault()) is { } shown)
            CharacterShowManager.Instance.ShowCharacter(shown.CharacterEnum);
        else
            Panels.ShowCharactersPanelByEnterType();
    }
}
