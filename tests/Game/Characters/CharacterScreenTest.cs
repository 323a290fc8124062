using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Characters;

/// <summary>Finds its way through the character screens with the mouse.</summary>
public abstract class CharacterScreenTest : CharacterTest
{
    protected static UIManager Ui => UIManager.Instance;

    protected T Find<T>()
        where T : Component => Game.App.World.FindComponent<T>()!;

    /// <summary>Clicks, and waits for the server and for dialogs to open.</summary>
    protected void Click(params string[] names)
    {
        foreach (var name in names)
        {
            Game.Hand.Click(name);
            Settle();
        }
    }

    protected void Settle(float seconds = 0.5f)
    {
        Game.App.RunUntilIdle();
        Game.App.Run(seconds);
    }

    protected string TextOf(string name) => Shown(name)!.Get<Text>()!.Text;

    /// <param name="character">The id of the character to scroll to.</param>
    protected void OpenGallery(int character = 0)
    {
        Record(CharacterEnum.LILI).SetCharacterUnlockGuideFinished();
        Ui.ShowCharactersPanelByEnterType(character);
        Settle();
    }

    protected void TapCard(CharacterEnum character)
    {
        var (list, row) = (Find<CharactorsPanel>().Cards, Characters.GetCharacterDatasIndexByTag((int)character, 0) / 2);
        list.Offset = list.TopOf(row);
        Game.App.Frames(2);
        Game.Hand.Click(CardOf(character));
        Settle();
    }

    /// <summary>A card that the gallery shows now.</summary>
    protected SceneObject CardOf(CharacterEnum character) => Find<CharactorsPanel>().Cards.Owner
        .GetAllBelow<AchievementCharacterItem>().Single(card => card.CurrentData == Record(character)).Owner;

    protected void OpenDetails(CharacterEnum character)
    {
        OpenGallery();
        TapCard(character);
        WaitFor(GameState.CharacterDetailsPanel);
        Settle();
    }

    /// <summary>Watches the reveal to its end and taps it away.</summary>
    protected void WatchReveal()
    {
        WaitFor(GameState.CharactorGetTipsPanel);
        Settle(3);
        Game.Hand.Click(Ui.GetObjByGameState(GameState.CharactorGetTipsPanel)!.GetBelow<Button>()!.Owner);
        Game.App.RunUntil(() => !IsIn(StateName.GetCharactorState));
        Settle(2);
    }

    protected void Confirm()
    {
        Game.Hand.Click(Ui.GetObjByGameState(Ui.GetCurrentState())!.GetAllBelow<Button>().First(IsYes).Owner);
        Settle();
    }

    protected void GiveMaterials()
    {
        Give(GoodsType.Coin, 50000);
        Give(GoodsType.Charactor_UpLevel, 1000);
        Give(GoodsType.Charactor_UpStar, 1000);
    }

    /// <summary>Gives a character all levels and some stars.</summary>
    protected void Raise(CharacterData character, int stars)
    {
        GiveMaterials();
        Step(character, NetMessageId.CHARACTOR_LEVELUP_LIST, 20);
        Step(character, NetMessageId.CHARACTOR_STARUP_LIST, stars * 6);
    }

    /// <param name="character">Who gets levels, or steps to stars.</param>
    /// <param name="message">The request that raises these.</param>
    /// <param name="steps">How many.</param>
    protected void Step(CharacterData character, int message, int steps)
    {
        var request = new ReqCharactorUpdateLevels { charId = character.Id, levels = steps };
        CharacterStarLevelManager.Instance.Adopt(Ask<ResCharactorData>(message, request).Data);
    }

    private static bool IsYes(Button button) => button.Owner.Name.Contains("yes", StringComparison.OrdinalIgnoreCase);
}
