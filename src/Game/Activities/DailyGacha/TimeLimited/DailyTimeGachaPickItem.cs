/*
 * Fills one entry of the pick list from a DailyTimeReOpenData: the character and pet on one side,
 * the kit with its progress on the other. DailyTimeGachaPickPanel calls InitItemInfo for each
 * copy, also when the list is refreshed, and the two buttons later read the stored curData. One
 * opens the confirmation with that offer, the other the kit's own page.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Pets;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>One kit that can be picked. Its picture gains colour as its models are built.</summary>
public sealed class DailyTimeGachaPickItem : Component
{
    private DailyTimeReOpenData curData = null!;

    public Image Backdrop = null!;
    public RewardPicture KitGrayImg = null!;
    public RewardPicture KitImg = null!;
    public RewardPicture CharacterImg = null!;
    public Image PetImg = null!;
    public Image KitRarityIconImg = null!;
    public Text KitTextName = null!;
    public Text KitNumText = null!;
    public Text PieceNumText = null!;
    public Text FinishNumText = null!;
    public Image Fill = null!;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public void InitItemInfo(DailyTimeReOpenData openData)
    {
        curData = openData;
        Owner.Name = $"Pick{openData.id}";
        // A character that is unknown or not yet open is passed on as null, which also hides the
        // pet.
        RefreshCharacter(CharacterDataManager.Instance.GetCharacterDataById(openData.charId) is { } data && data.IsOpen() ? data : null);
        if (Player.GetKitDataById((Kit)openData.themeId) is { } kit) InitKitInfo((Kit)openData.themeId, kit);
    }

    private void RefreshCharacter(CharacterData? character)
    {
        // An unlocked character appears at its current level, a locked one in gray.
        CharacterImg.ShowPortrait(character is null ? null
            : character.IsUnlocked() ? CharacterPictures.Bust(character, character.CharacterLevel)
            : CharacterPictures.GrayBust(character));
        var pet = character is { IsHavePet: true } ? PetDataManager.Instance.GetPetDataByPetId((PetEnum)character.GetPetId) : null;
        PetImg.Owner.SetActive(pet is not null);
        if (pet is not null) PetImg.ShowPetOfKit(pet);
    }

    private void InitKitInfo(Kit kit, LevelKitData data)
    {
        Backdrop.Sprite = DailyGachaPictures.Backdrop(kit);
        KitGrayImg.ShowBundle($"kit_{kit}_gray", $"{kit}_gray");
        KitImg.ShowKit(kit);
        KitRarityIconImg.Owner.SetActive(data.KitRarityLevel != RarityLevel.None);
        KitRarityIconImg.Sprite = RarityManager.Instance.GetKitRarityIconSpriteByKit(kit);
        KitTextName.Text = Texts.Get(data.KitNameID);
        KitNumText.Text = Texts.Labelled(TextId.KitModels, data.ModelCount);
        PieceNumText.Text = Texts.Labelled(TextId.KitPieces, data.KitSlice);

        // The kit's puzzle counts as one more level. Ids of 0 stand for no level and are dropped,
        // so they raise neither the finished count nor the total.
        var levels = data.LevelIdList.Append((int)data.KitPuzzleName).Where(level => level != 0).ToList();
        var finished = levels.Count(level => Player.GetFinishStatus((PuzzleName)level));
        FinishNumText.Text = $"{finished}/{levels.Count}";
        // The same share fills the bar and uncovers the coloured picture: 3 of 4 gives 0.75. The
        // cast keeps the division from being cut to a whole number, and a kit without levels gives
        // 0 / 1 = 0.
        Fill.FillAmount = KitImg.Owner.Get<Image>()!.FillAmount = (float)finished / Math.Max(levels.Count, 1);
    }

    private void OnPickBtnCallBack() => UIManager.Instance.ShowUIWithInputData(GameState.DailyTimeGachaOpenPanel, UIGroup.SECOND, curData);

    private void OnLookBtnCallBack()
    {
        // GoTo carries no kit, so the choice has to be in CurrentKit before the page opens.
        Player.CurrentKit = (Kit)curData.themeId;
        UIManager.Instance.GoTo(GameState.KitInfoPanel);
    }
}
