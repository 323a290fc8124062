namespace Brenvale.Game.Puzzle;

/// <summary>A screen after a finished level. Its description, pictures and live camera find it above them.</summary>
internal interface IResultScreen
{
    GameState State { get; }

    PuzzleName Level { get; }

    void OnClickContinueBtn();

    /// <summary>Takes the coins that the description offers. Without any it only goes on.</summary>
    void ClaimAndLeave() => OnClickContinueBtn();

    void ShowCameraView(bool isShown);

    /// <summary>Goes on when everything is paid that the player would lose by leaving now.</summary>
    void PayOwed(Action goOn);

    /// <param name="showsInterstitial">An interstitial may be due now.</param>
    void ExitBattling(bool showsInterstitial);
}
