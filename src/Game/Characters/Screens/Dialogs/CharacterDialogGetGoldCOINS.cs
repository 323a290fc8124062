/*
 * Shows the coins for a character's story and claims them through
 * CharacterArchivesPanel.ClaimReward, so both dialogs share one reward flag and one record.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>Pays the coins for reading a character's story.</summary>
public sealed class CharacterDialogGetGoldCOINS : CharacterDialog
{
    public Text Count = null!;
    public Button GetBtn = null!;

    private CharacterData? currentData;

    protected override GameState State => GameState.CharacterDialogGetGoldCOINS;

    public override void Init(object? data)
    {
        currentData = CharacterUi.RecordOf(data);
        // Without a record the count is 0 and a tap does nothing.
        Count.Text = Texts.Times(currentData?.OpenInfoRewardCount ?? 0);
    }

    public void OnClickGetReward()
    {
        if (currentData is not null) CharacterArchivesPanel.ClaimReward(currentData);
    }

    protected override void OnStart()
    {
        // A reward already recorded closes the dialog at once; otherwise the button is switched
        // off when the claim is recorded.
        if (currentData?.IsHadGetOpenInfoReward() == true) Close();
        else this.Listen(Characters.InfoRewardChanged, _ => GetBtn.Interactable = false);
    }
}
