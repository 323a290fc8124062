/*
 * Fills one half of the battle screen and counts its score up stage by stage. Show comes first: it
 * stores the data and the bar's scale and hides the items. For each stage ShowStage then picks the
 * visible item, and AddScore adds that stage's points. ArenaBattleDetailPanel drives both sides in
 * step and reads Score right after AddScore to work out the player's share.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Pets;
using Brenvale.Game.Profile;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>One side of a battle that is being played: who it is, what it has brought, and its score so far.</summary>
public sealed class ArenaBattleSide : Component
{
    private const string Unknown = "fullbody_noopen";

    private MatchScoreData data = new();
    /// <summary>
    /// The score at which the bar is full. Show keeps it at 1 or more, since AddScore divides by
    /// it.
    /// </summary>
    private float longest;
    private int stage;

    public PlayerAvatar Avatar = null!;
    public Text NameText = null!;
    public Text ScoreText = null!;
    public Image ScoreFill = null!;
    public Text StarRoadText = null!;

    /// <summary>Character, model and time; one at a time is seen.</summary>
    public List<SceneObject> Items = [];
    public RewardPicture CharacterImg = null!;
    public CharacterStars CharacterStars = null!;
    public Text CharacterLevel = null!;
    public Image PetImg = null!;
    public RewardPicture ModelImg = null!;
    public Text ModelName = null!;
    public Text GardenText = null!;
    public Text BestTimeText = null!;

    /// <summary>The points of the stage, which pop up beside the score.</summary>
    public SceneObject Points = null!;
    public Text PointsText = null!;

    /// <summary>
    /// The exact sum, which jumps at once in AddScore while the text and the bar catch up over the
    /// animation.
    /// </summary>
    public double Score { get; private set; }

    /// <summary>
    /// The stage is an index into this array and into Items, so both must keep the order character,
    /// model, time.
    /// </summary>
    private double[] Scores => [data.charactorScore, data.modelScore, data.timeScore];

    /// <param name="fullScore">The score that fills the bar.</param>
    public void Show(MatchScoreData side, bool isOwn, float fullScore)
    {
        (data, longest) = (side, Math.Max(fullScore, 1));
        if (isOwn) Avatar.ShowOwn();
        else Avatar.Show(data.avatar, data.avatarFrame);
        NameText.Text = BattleResultPlayerInfoController.NameOf(data, isOwn);
        (ScoreText.Text, ScoreFill.FillAmount) = ("0", 0);
        StarRoadText.Text = Texts.Labelled(TextId.ArenaStarRoad, ArenaPowerBox.Percent(data.astrologyAddRate));
        Points.SetActive(false);
        Items.ForEach(item => item.SetActive(false));
        ShowCharacter(isOwn);
        ShowModel();
        BestTimeText.Text = ArenaScores.Time(data);
    }

    /// <summary>
    /// Also hides the points of the stage before, which would otherwise stay beside the new item
    /// until AddScore runs.
    /// </summary>
    public void ShowStage(int shown)
    {
        stage = shown;
        for (var i = 0; i < Items.Count; i++) Items[i].SetActive(i == stage);
        Points.SetActive(false);
    }

    public void AddScore(float seconds)
    {
        // With a score of 100, 50 points added and a full bar at 300, Score is 150 at once, while
        // the text runs from 100 to 150 and the bar from a third to a half.
        var (before, added) = (Score, Scores[stage]);
        Score += added;
        PointsText.Text = $"+{Texts.Number(added)}";
        Points.SetActive(true);
        // Holds the animated value between steps, because the formatted text can't serve as a
        // number to go on from.
        var shown = (float)before;
        Animate.Float(ScoreText, () => shown, value =>
        {
            shown = value;
            // Rounded down, so the text does not run ahead of the count: 149.9 still reads as 149.
            ScoreText.Text = Texts.Number(MathF.Floor(value));
            ScoreFill.FillAmount = value / longest;
        }, (float)Score, seconds);
    }

    private void ShowCharacter(bool isOwn)
    {
        // An id of 0 or below means that no character takes part. A lookup that finds nothing is
        // treated the same way: no portrait, no stars and the text for a missing character.
        var character = data.charactorId > 0 ? CharacterDataManager.Instance.GetCharacterDataById(data.charactorId) : null;
        // An own character is shown in any case. An opponent's character that is not open here
        // appears as the Unknown picture, though its stars and level are still filled in.
        var isKnown = isOwn || character?.IsOpen() == true;
        var form = data.charSecond == 1 ? CharacterForm.Second : CharacterForm.None;
        CharacterImg.ShowPortrait(character is null ? null : isKnown ? CharacterPictures.FullBody(character, form) : Unknown);
        CharacterStars.Owner.SetActive(character is not null);
        if (character is not null) CharacterStars.InitCharacterStars(data.maxStarLevel, data.starLevel);
        CharacterLevel.Text = character is null
            ? Texts.Get(TextId.ArenaNoCharacter)
            : Texts.Get(TextId.KitCharacterLevel, data.charactorLevel);
        PetImg.Sprite = data.pet > 0 ? PetDataManager.Instance.GetPetDataByPetId((PetEnum)data.pet)?.LoadPetImage() : null;
        // Covers each way to end up without a picture: no pet, a pet that the lookup does not
        // find, or a picture that does not load.
        PetImg.Enabled = PetImg.Sprite != null;
    }

    private void ShowModel()
    {
        var model = (PuzzleName)data.modelId;
        ModelImg.ShowLevel(model);
        ModelName.Text = LevelNames.Of(model);
        GardenText.Text = Texts.Labelled(TextId.GardenBonus, ArenaPowerBox.Percent(data.treeScore));
    }
}
