/*
 * Shows the two conditions of a trade, the character's form and the pieces, each with either a
 * button that leads to it or a mark that it is met. Init takes the type before OnStart draws, and
 * Refresh reads the exchange anew, also after a change of language. Nothing is traded here: the
 * last button only passes the type on to TurnTableUnlockRewardPanel, which makes the trade.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>What a trade of pieces still needs, and the ways to it. Its data is a <see cref="TurnTableExchangeType"/>.</summary>
public sealed class TurnTableGetPlayerPanel : DataPanelBase
{
    public Text Title = null!;
    public RewardPicture CharacterIcon = null!;
    public Text GetPlayerText = null!;
    public SceneObject GetPlayerBtn = null!;
    public SceneObject PlayerSelectedImage = null!;
    public Image FragmentImage = null!;
    public Text FragmentNum = null!;
    public SceneObject GetFragmentBtn = null!;
    public SceneObject FragmentSelectedImage = null!;
    public Button ImmediatelyToBtn = null!;
    public Text ImmediatelyToBtnTxt = null!;

    private TurnTableExchangeType type;

    public override void Init(object? data)
    {
        // Data of another kind is ignored, which leaves the type as it was, at first the enum's
        // zero value.
        if (data is TurnTableExchangeType value) type = value;
    }

    public override void Reset()
    {
    }

    protected override void OnStart()
    {
        this.Listen(LanguageManager.LanguageChanged, Refresh);
        Refresh();
    }

    private static void Close() => UIManager.Instance.HideUI(GameState.TurnTableGetPlayerPanel);

    private void Refresh()
    {
        if (TurnTableExchange.Of(type) is not { } exchange) return;

        // Looks at the pieces alone, while IsReady also asks for the form and that the thing isn't
        // owned yet. With 20 of 20 pieces but no form, the pieces get their mark and the trade
        // button stays disabled.
        var hasPieces = exchange.Pieces >= exchange.NeededPieces;
        Title.Text = exchange.Name;
        CharacterIcon.Show(exchange);
        GetPlayerText.Text = Texts.Get(TextId.WheelNeedsForm, exchange.FormName);
        GetPlayerBtn.SetActive(!exchange.HasForm);
        PlayerSelectedImage.SetActive(exchange.HasForm);
        FragmentImage.Sprite = IconManager.Instance.GetSpriteByIconId(exchange.PieceIcon);
        FragmentNum.Text = $"{exchange.Pieces}/{exchange.NeededPieces}";
        GetFragmentBtn.SetActive(!hasPieces);
        FragmentSelectedImage.SetActive(hasPieces);
        ImmediatelyToBtn.Interactable = exchange.IsReady;
        ImmediatelyToBtnTxt.Text = Texts.Get(exchange.IsReady ? TextId.CharacterUnlock : TextId.WheelNotYet);
    }

    private void OnCloseBtn() => Close();

    private void OnClickImmediatelyToBtn()
    {
        Close();
        UIManager.Instance.ShowUIWithInputData(GameState.TurnTableUnlockRewardPanel, UIGroup.SECOND, type);
    }

    /// <summary>
    /// Leads to the character when its next form can be unlocked, else to the pieces for it: the wheel has those of the second form, the
    /// tower those of the first.
    /// </summary>
    private void OnClickGotoGetPlayerBtn()
    {
        Close();
        // When nothing can be unlocked, only the second head keeps the wheel open, because the
        // pieces for the form it needs are won there. For the other types the wheel closes too.
        if (FortuneManager.Instance.Character is { } character && character.IsCanUnlock())
        {
            UIManager.Instance.GoTo(() =>
            {
                // The hub and the wheel are closed first, so that neither is left open when the
                // characters panel shows.
                OverallActivityManager.Instance.ExitOverallActivityPanel();
                HomeUi.Close(GameState.TurnTablePanel);
                UIManager.Instance.ShowCharactersPanelByEnterType(character.Id);
            });
        }
        else if (type != TurnTableExchangeType.HeterochromiaHead) HomeUi.Close(GameState.TurnTablePanel);
    }

    private void OnClickGotoGetFragmentBtn()
    {
        Close();
        // This panel can also be opened without the wheel, so the wheel is opened only if it isn't
        // there already.
        if (!UIManager.Instance.IsOpenPanel(GameState.TurnTablePanel)) UIManager.Instance.ShowUI(GameState.TurnTablePanel, UIGroup.SECOND);
    }
}
