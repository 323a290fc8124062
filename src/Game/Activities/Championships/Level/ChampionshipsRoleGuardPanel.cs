using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>A guard character: its bonus, or the way to it. Its data is the guard.</summary>
public sealed class ChampionshipsRoleGuardPanel : DataPanelBase
{
    private CharacterData? character;

    public RewardPicture RoleImage = null!;
    public Text NameText = null!;
    public Text GuardTipText = null!;
    public Text GuardAddDesText = null!;
    public SceneObject ActivatedButton = null!;
    public SceneObject GotoButton = null!;
    public SceneObject GotoUnlockButton = null!;

    public override void Init(object? data)
    {
        if (data is not ChampionshipsRoleGuard guard) return;

        var isFirst = ChampionshipsManager.Instance.RoleGuardList.FirstOrDefault()?.charId == guard.charId;
        GuardTipText.Text = Texts.Get(isFirst ? TextId.GuardForAll : TextId.GuardForCombos);
        character = CharacterDataManager.Instance.GetCharacterDataById(guard.charId);
        if (character is null) return;

        var (isOwned, canUnlock) = (character.IsUnlocked(), character.IsCanUnlock());
        var portrait = CharacterPictures.FullBody(character);
        RoleImage.ShowBundle(portrait, portrait);
        NameText.Text = character.GetName();
        GuardAddDesText.Text = isOwned
            ? $"{Texts.Get(TextId.GuardCharacter)} +{ChampionshipsManager.Percent(guard.addRate)}"
            : $"{Texts.Get(TextId.CharacterNotMet, character.GetName())} {PiecesOf(character)}";
        ActivatedButton.SetActive(isOwned);
        GotoUnlockButton.SetActive(!isOwned && canUnlock);
        GotoButton.SetActive(!isOwned && !canUnlock);
    }

    public override void Reset()
    {
    }

    private static string PiecesOf(CharacterData locked) => Texts.Get(TextId.CharacterCollectPieces, locked.FirstLevelSliceCount);

    private static void LeaveFor(Action open) => UIManager.Instance.GoTo(() =>
    {
        HomeUi.Close(GameState.ChampionshipsRoleGuardPanel, GameState.ChampionshipsStartChallengePanel);
        OverallActivityManager.Instance.ExitOverallActivityPanel();
        open();
    });

    private void OnCloseBtnClick() => HomeUi.Close(GameState.ChampionshipsRoleGuardPanel);

    private void OnGotoClick() => LeaveFor(() => UIManager.Instance.ShowUI(GameState.GachaPanel));

    private void OnUnlockClick() => LeaveFor(() => UIManager.Instance.ShowCharactersPanelByEnterType(character?.Id ?? 0));
}
