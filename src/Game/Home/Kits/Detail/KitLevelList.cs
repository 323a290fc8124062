/*
 * Lays cards out in numbered slots, two to a shelf, and reuses the shelves between refreshes.
 * RefreshKitLevelStatue destroys the cards of other features, adds them anew from slot 0, fills
 * the following slots with the kit's levels and hides what is left over. SlotAt makes shelves on
 * demand, so new slots must be asked for in rising order. RowOf answers from the map that the last
 * refresh built.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.Store;

namespace Brenvale.Game.Home;

/// <summary>The shelves of a kit's levels, two to a shelf. The kit's character and its arena articles come first.</summary>
public sealed class KitLevelList : Component
{
    internal const string ShelfTemplate = "prefab/UI/Kit/LevelShelf";
    private const string CharacterTemplate = "prefab/UI/Common/charactorItem";
    private const string ArticleTemplate = "prefab/UI/Store/ArenaShopItemInKitInfo";

    private readonly List<LevelCardRow> objs = [];
    private readonly List<SceneObject> otherCards = [];
    private readonly Dictionary<PuzzleName, LevelTitleItem> levelItemMap = [];

    public SceneObject? RowOf(PuzzleName level) => levelItemMap.GetValueOrDefault(level).OrNone()?.Owner.Parent;

    public void RefreshKitLevelStatue(Kit kit)
    {
        // Read before any card is added, since the first one already makes a shelf. Level cards
        // get their position only on the first draw and -1 later.
        var isFirstDraw = objs.Count == 0;
        otherCards.ForEach(card => card.Destroy());
        otherCards.Clear();
        levelItemMap.Clear();
        if (CharacterDataManager.Instance.GetCharacterDataByKit(kit) is { } character && character.IsOpen()) AddCardsOf(character);

        var index = otherCards.Count;
        foreach (var level in PlayerDataManager.Instance.LevelsOf(kit))
        {
            var card = SlotAt(index);
            card.Owner.SetActive(true);
            card.InitData(level, null, isFirstDraw ? index : -1);
            // A level listed twice keeps its first card here, so RowOf leads to that one.
            levelItemMap.TryAdd(level, card);
            index++;
        }

        // The index is now the number of slots in use, so this is true just for a shelf with one
        // filled slot. One character card and four levels give 5: shelf 2 matches (2 * 2 + 1), and
        // the loop below hides slot 5.
        for (var row = 0; row < objs.Count; row++) objs[row].ShowTools(index == row * 2 + 1);
        for (; index < objs.Count * 2; index++) SlotAt(index).Owner.SetActive(false);
    }

    private void AddCardsOf(CharacterData character)
    {
        AddCard<AchievementCharacterItem>(CharacterTemplate).OrNone()?.InitData(character, CharacterOpenFromEnum.KitInfo);
        foreach (var form in (CharacterForm[])[CharacterForm.First, CharacterForm.Second])
        {
            if (ArenaManager.Instance.GetArenaShopItemDataByCharacterId(character.Id, form) is { } article)
                AddCard<ArenaShopItem>(ArticleTemplate).OrNone()?.Init(new(article, IsFromKitInfo: true));
        }
    }

    /// <summary>Puts a card of another feature in the place of the next level card; none while the game lacks its template.</summary>
    private T? AddCard<T>(string path)
        where T : Component
    {
        if (Resources.Load<SceneObject>(path) is not { } template) return null;
        // The level card in the slot is only hidden, because it gives the copy its parent and
        // place and may be needed again at the next refresh.
        var slot = SlotAt(otherCards.Count).Owner;
        slot.SetActive(false);

        // One that was still growing has its centre elsewhere.
        slot.LocalScale = Vector3.One;
        var card = template.Copy(slot.Parent);
        card.Position += slot.Rect!.WorldCentre - card.Rect!.WorldCentre;
        otherCards.Add(card);
        return card.Get<T>();
    }

    private LevelTitleItem SlotAt(int index)
    {
        // A shelf is added just when the index falls on the first one missing: with two shelves,
        // slot 4 makes the third, while slot 6 would be out of range.
        if (index / 2 == objs.Count) objs.Add(Resources.Load<SceneObject>(ShelfTemplate)!.Copy(Owner).Get<LevelCardRow>()!);
        return index % 2 == 0 ? objs[index / 2].Puzzle1 : objs[index / 2].Puzzle2;
    }
}
