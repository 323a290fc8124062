/*
 * Fills the knowledge tab from the character's record and sends the request for the next step.
 * RefreshCharacterInfo redraws it all, for knowledge that is closed, open with a step left, or at
 * its top. A tap to light up sets a static flag in CharacterKnowledgeManager, which turns further
 * taps away; this class sets the flag but does not clear it.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>The tab for a character's knowledge; each step lights a continent of the map above it.</summary>
public sealed class CharacterDetailItemKnowledge : CharacterDetailItemBase
{
    public Text NameTipText = null!;
    public Text AddTipsText = null!;
    public SceneObject KnowledgeNotOpenObj = null!;
    public Text InviteText = null!;
    public SceneObject FirstStep = null!;
    public Text FirstRateText = null!;
    public Text FirstLevelsText = null!;
    public SceneObject ClosedObj = null!;
    public Text TxtOpenTip = null!;
    public SceneObject AddPropertyObj = null!;
    public BonusLine Rate = null!;
    public BonusLine Levels = null!;
    public SceneObject KnowledgePanelObj = null!;
    public SceneObject KnowledgeMaxObj = null!;
    public Button BtnLevelUp = null!;
    public SceneObject KnowledgeUpRedPointObj = null!;
    public ParticleEffect BtnLightParticle = null!;
    public SceneObject UniversalRolePieceObj = null!;
    public Image UnivRolePieceIcon = null!;
    public Text UnivRolePieceNumText = null!;

    /// <summary>The edge of that count for each main property, in the colour of its pieces.</summary>
    public List<Color> UnivRolePieceEdges = [];

    public override CharacterDetailsUpEnum Kind => CharacterDetailsUpEnum.Knowledge;

    public override void RefreshCharacterInfo()
    {
        var (isOpen, isAtTop) = (Data.IsKnowledgeOpen(), Data.CurView >= Data.MaxView);
        NameTipText.Text = Texts.Get(TextId.KnowledgeOf, Data.GetName());
        AddTipsText.Text = $"+{Data.CurView}";
        // Both texts get the same two values; an UnlockSubView of 0 picks the one for whole stars.
        var opensAt = Data.UnlockSubView > 0 ? TextId.KnowledgeOpensAt : TextId.KnowledgeOpensAtStars;
        TxtOpenTip.Text = CharacterUi.Lines(opensAt, Data.UnlockView, Data.UnlockSubView);
        KnowledgeNotOpenObj.SetActive(!isOpen);
        ClosedObj.SetActive(!isOpen);
        AddPropertyObj.SetActive(isOpen);
        ShowFirstStep();
        ShowBonuses();

        // Filled directly and not through ShowCosts, because a tap here has to lead to a
        // character's pieces, which OnIconClickCallBack chooses.
        CostSlot.Fill(ItemObjs, Data.ViewItemList, Data, OnIconClickCallBack);
        KnowledgePanelObj.SetActive(isOpen && !isAtTop);
        ShowReadiness(BtnLevelUp, Data.ViewItemList);
        KnowledgeMaxObj.SetActive(isAtTop);
        KnowledgeUpRedPointObj.SetActive(Data.IsHaveCharacterCanUpKnowledge(CharacterKnowledgeManager.CurCharacterDetailsUpEnum == Kind));

        var universal = CharacterDataManager.Instance.GetGoodsTypeByMainPropertyId(Data.SpecialId);
        UniversalRolePieceObj.SetActive(isOpen && !isAtTop && Data.Rarity >= CharacterRarityLevel.SSR);
        UnivRolePieceIcon.Sprite = CharacterUi.IconOf(universal);
        UnivRolePieceNumText.Text = $"{CharacterUi.CountOf(universal)}";
        // SpecialId counts from 1, so property 1 takes entry 0. This runs even while the universal
        // piece is hidden, so the list needs an edge for each property a shown character can have,
        // and the text needs an outline to copy.
        UnivRolePieceNumText.Outline = UnivRolePieceNumText.Outline! with { Color = UnivRolePieceEdges[Data.SpecialId - 1] };
    }

    public void OnClickLightUp()
    {
        if (CharacterKnowledgeManager.IsCanViewAnimatorPlay) return;
        // Set before the request goes out, so a second tap returns at the check above instead of
        // sending another step.
        CharacterKnowledgeManager.IsCanViewAnimatorPlay = true;
        CharacterKnowledgeManager.Instance.UpdateCharacterKnowledge(Data.Id, new SendOptions());
    }

    /// <summary>
    /// The tab has to sit below a CharacterDetailsPanel; without one this throws.
    /// </summary>
    public void OnClickStarUp() => Owner.GetAbove<CharacterDetailsPanel>()!.SelectItem(CharacterDetailsUpEnum.StarLevelUp);

    public void OnClickInfo() => CharacterUi.ShowRules(TextId.KnowledgeRulesTitle, TextId.KnowledgeRules);

    public void OnUnivPieceItemClick()
    {
        // Pieces can be exchanged only once the second form is unlocked; until then a toast names
        // that form.
        if (Data.IsUnlockedByLevel(CharacterForm.Second)) CharacterUi.Open(GameState.CharactorUnivPieceExchangeDialog, Data.Id);
        else UIManager.Instance.ShowToast(Texts.Get(TextId.CharacterUnlockFirst, Data.GetName(CharacterForm.Second)), yPos: -300);
    }

    /// <summary>What the first journey will bring, for a character whose knowledge is closed.</summary>
    private void ShowFirstStep()
    {
        InviteText.Text = CharacterUi.Lines(TextId.KnowledgeGuideTravel, Data.GetName());
        // More than one attribute is the same condition as the pattern below, which needs a rate
        // and a levels value. With fewer, the block is hidden and its texts keep their old values.
        FirstStep.SetActive(Data.NextViewAttributes.Count > 1);
        if (Data.NextViewAttributes is not [var rate, var levels, ..]) return;
        FirstRateText.Text = Texts.Get(TextId.KnowledgeRate, CharacterUi.Percent(rate));
        FirstLevelsText.Text = Texts.Get(TextId.KnowledgeLevels, levels);
    }

    private void ShowBonuses()
    {
        if (Data.CurViewAttributes is not [var rate, var levels, ..]) return;
        var next = Data.NextViewAttributes;
        // Each next value is tested by itself: a list with one entry gives the rate a next value
        // and the levels null, and an empty list gives null to both.
        Rate.Show(TextId.KnowledgeRate, CharacterUi.Percent(rate), next.Count > 0 ? CharacterUi.Percent(next[0]) : null);
        Levels.Show(TextId.KnowledgeLevels, $"{levels}", next.Count > 1 ? $"{next[1]}" : null);
    }

    /// <summary>
    /// A character's own piece is passed on as it is. Other goods are replaced by the piece of this
    /// character's second form, so the dialog receives a character piece in the first case and this
    /// character's in the second.
    /// </summary>
    private void OnIconClickCallBack(GoodsType goods) => CharacterUi.Open(
        GameState.CharacterHowToGetNeedPieceDialog,
        GoodItemsManager.Instance.IsCharacterPiece((int)goods) ? goods : Data.GetRealPieceGoodsType(CharacterForm.Second));
}
