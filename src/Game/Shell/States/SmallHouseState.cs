/*
 * Shows the player's room: entering subscribes, covers the screen and loads the scene, and the
 * load handler then resumes the pet screens the player came from or starts afresh with the
 * operator panel. The room is shown after that, and an existing choice panel is prepared for the
 * scene.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Pets;

namespace Brenvale.Game.Shell;

/// <summary>The player's room.</summary>
public sealed class SmallHouseState() : SceneState(StateName.SmallHouseState)
{
    public const string SceneName = "SmallHouse";

    private static SmallHouseManager House => SmallHouseManager.Instance;

    public override void OnEnter()
    {
        AddEventHandler();
        ShowLoading();
        LoadScene(SceneName);
    }

    public override void OnExit()
    {
        House.IsSmallHouseSceneNeedLow = false;
        RemoveEventHandler();
    }

    protected override void OnMainSceneCompleteForCCSHandler(string sceneName)
    {
        // The subscription can also report other scenes, and those must not bring up the room.
        if (sceneName != SceneName) return;
        switch (Last)
        {
            case StateName.GetPetState:
                GetPetManager.Instance.Return();
                HideLoading();
                break;
            case StateName.PetShowState:
                PetShowManager.Instance.Return();
                HideLoading();
                break;
            default:
                Ui.HideAllUI();
                Ui.ShowUIWithInputData(GameState.SmallHouseOperatorUI, UIGroup.FIRST, true);
                break;
        }

        House.ShowRoom();
        HomeUi.Find<SmallHouseChoicePanel>(GameState.SmallHouseChoicePanel).OrNone()?.PrepareScene();
    }
}
