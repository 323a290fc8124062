using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Home;

/// <summary>Opens the city dialogs for prepared players, with the next city as their data.</summary>
public sealed class HomePlayerSetup : IPlayerSetup
{
    public bool TryOpen(GameState state)
    {
        var (ui, city) = (UIManager.Instance, FirstWorldLocks.Next == City.None ? City.Kyoto : FirstWorldLocks.Next);
        switch (state)
        {
            case GameState.CityUnlockConfirmDialog or GameState.HowToGetPhotoDialog:
                ui.ShowUIWithInputData(state, UIGroup.SECOND, city);
                return true;
            case GameState.CommonDialogUnlockLevel:
                var text = Texts.Get(TextId.CityReady, CityLook.NameOf(city));
                ui.ShowCommonDialogUnLockLevel((int)city, false, CommonDialogEnumType.OnlyYes, Texts.Get(TextId.CitySetOff),
                    bodyInfoText: text);
                return true;
            case GameState.MainUI or GameState.WorldChoicePanel or GameState.ExplorePanel:
                HomeUi.Close(GameState.MyWorld);
                return false;
            default:
                return false;
        }
    }
}
