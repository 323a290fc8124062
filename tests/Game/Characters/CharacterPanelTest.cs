/*
 * Builds the details screen on a stage and gives tests a way to change Petra's record and open a
 * tab on it. The constructor prepares the rarities, writes a basic record and opens the screen, in
 * that order, for each test. Derived tests then call OpenTab, or update Petra and select a tab
 * themselves.
 */
using Brenvale.Game.Characters;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Characters;

/// <summary>The details screen without a server. It shows Petra, by the record that a test gives her.</summary>
public abstract class CharacterPanelTest : IDisposable
{
    protected CharacterPanelTest()
    {
        RarityManager.Instance.Init();
        Petra.UpdateInfo(RecordOf(CharacterEnum.PETRA));
        Stage.Open<CharacterDetailsPanel>(GameState.CharacterDetailsPanel, CharacterEnum.PETRA);
    }

    protected static CharacterData Petra => CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.PETRA)!;

    /// <summary>
    /// The initializer runs before the constructor's body, so the stage exists by the time the
    /// managers are first used there.
    /// </summary>
    protected PanelStage Stage { get; } = new();

    protected CharacterDetailsPanel Screen => Stage.Find<CharacterDetailsPanel>(GameState.CharacterDetailsPanel);

    public void Dispose()
    {
        Stage.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static CharactorInfo RecordOf(CharacterEnum character) => new()
    {
        id = (int)character,
        avatarUnLockList = [0],
        level = 3,
        maxLevel = 20,
        maxStarLevel = 5,
        maxSubStarLevel = 5,
        unlockView = 2,
        sevenContinents = "0000000",
    };

    /// <summary>Opens a tab after a change of her record.</summary>
    protected T OpenTab<T>(CharacterDetailsUpEnum tab, Action<CharactorInfo> change)
        where T : CharacterDetailItemBase
    {
        // The change is applied to a new basic record, so it need name only the fields that matter
        // to the test. The record is handed over before the tab is selected, so that the tab opens
        // on the new values.
        var record = RecordOf(CharacterEnum.PETRA);
        change(record);
        Petra.UpdateInfo(record);
        Screen.SelectItem(tab);
        return Screen.Tab<T>();
    }
}
