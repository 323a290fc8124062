/*
 * Runs the reveal of a new character, the show with its slides, and the loading of models into
 * levels, each in the running game. Managers start a load or a change of state, and the tests let
 * the app run until a panel, a state or a model is there. Several tests break a bundle, the
 * connection or the timing on purpose, to check that the player is led back or that a late load
 * does no harm. Models are found by name in the scene, so the names of clones and forms matter
 * here.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;
using Brenvale.Game.Pets;
using Brenvale.Game.Profile;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Characters;

public sealed class CharacterSceneTests : CharacterTest
{
    private static CharacterShowManager Show => CharacterShowManager.Instance;

    [Fact]
    public void TheGuidesGiftIsRevealedSpeaksAndStaysAfterARestart()
    {
        // The screen is noted before the gift is asked for, because the reveal must lead back to
        // it. The counter shows that the end is reported exactly once.
        var (screen, ends) = (UIManager.Instance.GetCurrentState(), 0);
        GetCharacterManager.Instance.EndCharacterShowAction = () => ends++;
        Characters.RequestFreeCharacterOrPiece(1);
        WaitFor(GameState.CharactorGetTipsPanel);
        var mouth = Shown("Mouth")!;
        // A mouth stretched beyond its normal height is the sign that the character speaks.
        Game.App.RunUntil(() => mouth.LocalScale.Y > 1.1f);

        Game.Hand.Click("Background");
        WaitFor(screen);
        Assert.Equal((1, false), (ends, GetCharacterManager.Instance.IsCharacterLoad));
        // The restart drops what was held in memory, so the character must come back from what was
        // stored.
        Game.Restart();
        Assert.True(Characters.CharacterIsUnlocked(1));
    }

    [Fact]
    public void ARefusedGiftIsExplainedAndCanBeTakenLater()
    {
        // The bad connection ends with this block. The second request, outside it, goes through.
        using (new BadLine(Game.App) { Code = NetWorkErrorCode.INVALID_PARAM, Fault = LineFault.Refusal })
        {
            Characters.RequestFreeCharacterOrPiece(1);
            WaitFor(GameState.CommonDialog);
        }

        Assert.False(Record(CharacterEnum.LILI).IsUnlocked());
        Characters.RequestFreeCharacterOrPiece(1);
        WaitFor(GameState.CharactorGetTipsPanel);
    }

    [Fact]
    public void ARevealWithoutItsBundleLeadsBack()
    {
        // The reveal fails with a dialog. The Back key must then lead to the choice of levels
        // instead of leaving an empty scene.
        GetCharacterManager.Instance.ShowCharacter(CharacterEnum.GRID, CharacterForm.First);
        WaitFor(GameState.CommonDialog);
        Game.App.Run(1);
        Game.Hand.Key(Key.Back);
        Game.App.RunUntil(() => IsIn(StateName.SelectLevelState));
    }

    [Fact]
    public void ARevealWithoutItsPictureLeadsBack()
    {
        var isLoaded = false;
        // The model's bundle is loaded first, so that the picture is the one thing missing later.
        AssetProvider.DownloadMultiAsset(["alice"], () => isLoaded = true, () => { });
        Game.App.RunUntil(() => isLoaded);
        var picture = CharacterPictures.Card(Record(CharacterEnum.ALICE), CharacterForm.First).ToLowerInvariant();
        // Flipping one bit changes the checksum whatever its value is.
        AssetProvider.Instance.BundleStorage.Find(picture)!.CRC ^= 1; // What is on the disk counts as damaged.
        // Without a connection the damaged picture cannot be fetched anew, so the reveal has to
        // give up.
        Game.App.Get<Device>().IsCutOff = true;
        GetCharacterManager.Instance.ShowCharacter(CharacterEnum.ALICE, CharacterForm.First);
        WaitFor(GameState.CommonDialog);
        Game.App.Run(1);
        Game.Hand.Key(Key.Back);
        Game.App.RunUntil(() => IsIn(StateName.SelectLevelState));
        // The panel for the animation must not stay open over the screen to which the player
        // returns.
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.CharactorGetAnimationPanel));
    }

    [Fact]
    public void AShowWithoutItsBundleLeadsBack()
    {
        // The state is entered directly, with the character set beforehand, since the show reads
        // from the manager whom to load.
        Show.CurrentCharacter = CharacterEnum.GRID;
        GameApp.State.ActiveState(StateName.CharactorShowState);
        WaitFor(GameState.CommonDialog);
        Game.App.Run(1);
        Game.Hand.Key(Key.Back);
        Game.App.RunUntil(() => IsIn(StateName.SelectLevelState));
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.CharacterDetailsPanel));
    }

    [Fact]
    public void TheShowSlidesRoundAndReturnsWithANewSecondForm()
    {
        Own(CharacterEnum.ALICE, CharacterEnum.YUKATE, CharacterEnum.YZNH);
        Give(GoodsType.ALICE_Second_Piece, 20);
        Show.CurrentCharacterEnterType = CharacterEnterType.CharactorTag6;
        Show.ShowCharacter(CharacterEnum.ALICE);
        WaitFor(GameState.CharacterDetailsPanel);
        foreach (var next in new[] { CharacterEnum.YUKATE, CharacterEnum.YZNH, CharacterEnum.ALICE })
        {
            // The second call comes while the first slide is under way and must be ignored. If it
            // counted, the show would skip a character. The third round leads from the last of the
            // three back to Alice.
            Show.MoveRightCharacter();
            Show.MoveRightCharacter();
            Game.App.Run(0.6f);
            Assert.Equal(next, Show.CurrentCharacter);
        }

        // Character 2 is Alice, who is owned in her first form already. The pieces given above
        // therefore pay for the second one.
        Characters.RequestCharacterUnlock(2);
        WaitFor(GameState.CharactorGetTipsPanel);
        Game.App.Run(1);
        Game.Hand.Click("Background");
        WaitFor(GameState.CharacterDetailsPanel);
        // The visible face belongs to the node of the second form, so the show has come back with
        // the new form and not with the old one.
        Assert.Equal("Second", Shown("Facing")!.Parent!.Name);

        UIManager.Instance.HideUI(GameState.CharacterDetailsPanel);
        GameApp.State.ActiveState(StateName.SelectLevelState);
        // An empty list of show states means that the show has been left completely. After that no
        // loading screen may remain.
        Game.App.RunUntil(() => Show.CurrentShowGameStates.Count == 0);
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.Loading));
    }

    [Theory]
    [InlineData("m_MoveRightObj", 1)]
    [InlineData("m_MoveLeftObj", -1)]
    public void TheNextCharacterComesFromTheSideOfTheArrow(string arrow, int side)
    {
        Own(CharacterEnum.ALICE, CharacterEnum.YUKATE);
        Show.ShowCharacter(CharacterEnum.ALICE);
        WaitFor(GameState.CharacterDetailsPanel);
        Game.App.Run(1);
        var (camera, leaving) = (Camera.Main!, Shown("ALICE(Clone)")!);
        Game.Hand.Click(arrow);
        // The slide is caught halfway: after 0.2 seconds both models are on the scene, while 0.6
        // seconds are enough to finish it elsewhere in these tests.
        Game.App.Run(0.2f);
        var (left, coming) = (SideOf(leaving), SideOf(Shown("YUKATE(Clone)")!));
        // With the right arrow (side 1) the old model is left of the centre (-1) and the new one
        // right of it (1). The left arrow swaps them.
        Assert.Equal((-side, side), (left, coming));

        // Measures on the screen, from the point where the world's origin is drawn. The sign is
        // thus right even if the camera looks from the other side.
        int SideOf(SceneObject model) => MathF.Sign(camera.WorldToScreen(model.Position).X - camera.WorldToScreen(Vector3.Zero).X);
    }

    [Fact]
    public void TheShowOpensItsScreenThoughTheModelIsStillDownloaded()
    {
        Own(CharacterEnum.LILI);
        Show.ShowCharacter(CharacterEnum.LILI);
        WaitFor(GameState.CharacterDetailsPanel);
        // The show is left completely first, so that the next call has to load again.
        CharacterUi.LeaveShow();
        Game.App.RunUntil(() => Show.CurrentShowGameStates.Count == 0);

        // The changed checksum makes the stored model useless, and the high latency keeps its
        // replacement from arriving. The screen must open nonetheless.
        AssetProvider.Instance.BundleStorage.Find("lili")!.CRC ^= 1;
        Show.ShowCharacter(CharacterEnum.LILI);
        Game.App.Get<Lockstep>().Latency = 1000;
        WaitFor(GameState.CharacterDetailsPanel);
        // No face in the scene proves that the model was still missing when the screen opened.
        Assert.Null(Shown("Facing"));
    }

    [Fact]
    public void ANeighbourThatIsMissingIsDownloadedBeforeItComes()
    {
        Own(CharacterEnum.ALICE, CharacterEnum.YUKATE);
        Show.ShowCharacter(CharacterEnum.ALICE);
        WaitFor(GameState.CharacterDetailsPanel);
        Game.App.Run(1);
        // The neighbour is marked as missing only after the show has settled, so whatever the
        // opening loaded beforehand does not hide the case.
        AssetProvider.Instance.SetLevelNoDownload("yukate");
        // This first move brings the download. The slide itself is asked for again below, once the
        // screen is back.
        Show.MoveRightCharacter();
        Game.App.RunUntil(() => AssetProvider.IsLevelDownloaded("yukate"));
        WaitFor(GameState.CharacterDetailsPanel);
        Game.App.Run(1);
        Show.MoveRightCharacter();
        Game.App.Run(0.6f);
        Assert.Equal(CharacterEnum.YUKATE, Show.CurrentCharacter);
    }

    [Theory]
    [InlineData(CharacterForm.First, true)]
    [InlineData(CharacterForm.None, false)]
    public void ThePetOfTheOwnWorldsCharacterIsShownAndHiddenWithIt(CharacterForm form, bool isShown)
    {
        Record(CharacterEnum.PNC).AvatarUnlockList.Add(CharacterForm.First);
        PetDataManager.Instance.UpdatePetDataFromServer([new() { petId = (int)PetEnum.PNCM, unlockState = 1 }]);
        // The form chosen for the level is stored before the load, which reads it for the player's
        // own world. None stands for a hidden character.
        CharacterSublimationManager.Instance.CharacterSublimationData.SetLevelShowCharacterLevelState(PuzzleName.EightyDaysGlobe, form);
        var parent = new SceneObject("Parent");
        CharacterLoadManager.Instance.LoadCharacterAndInstantiate(CharacterEnum.PNC, PuzzleName.EightyDaysGlobe, parent, isMy: true);
        Game.App.RunUntilIdle();
        Game.App.Run(0.5f);
        // Two children are expected in both cases, the character and its pet. Hiding switches both
        // off and does not remove them.
        Assert.Equal([isShown, isShown], parent.Children.Select(model => model.IsActive));
    }

    /// <param name="pet">Which pet the other player's save names.</param>
    /// <param name="isShown">Whether the character's own pet stands beside it.</param>
    [Theory]
    [InlineData(PetEnum.PNCM, true)]
    [InlineData(PetEnum.CangShu, false)]
    public void AVisitedCharacterHasItsPetBesideIt(PetEnum pet, bool isShown)
    {
        // The pet is taken from the visited player's save and not from the own pets. A different
        // pet in that save leaves the character alone.
        OtherPlayerDataManager.Instance.Adopt(new() { userId = "777", Saved = new() { [ProfileKeys.Pet] = $"{(int)pet}" } });
        var parent = new SceneObject("Parent");
        CharacterLoadManager.Instance.LoadCharacterAndInstantiate(CharacterEnum.PNC, PuzzleName.EightyDaysGlobe, parent, isMy: false);
        Game.App.RunUntilIdle();
        Game.App.Run(0.5f);
        // The character is always one child, and its own pet adds the second.
        Assert.Equal(isShown ? 2 : 1, parent.Children.Count);
    }

    [Fact]
    public void AnUnlockIsRevealedThoughAnotherReplyBringsTheFormFirst()
    {
        var alice = Record(CharacterEnum.ALICE);
        Give(alice.GetPieceGoodsType(), alice.FirstLevelSliceCount);
        Characters.RequestCharacterUnlock(alice.Id);
        // Stands for another reply that brings the form while the unlock is still being answered.
        // The reveal must not be skipped because the form is already on record.
        alice.AvatarUnlockList.Add(CharacterForm.First);
        WaitFor(GameState.CharactorGetTipsPanel);
    }

    [Fact]
    public void TheShowOpensAtAnyMomentWhileMyWorldIsLoading()
    {
        Own(CharacterEnum.LILI);
        Show.ShowCharacter(CharacterEnum.LILI);
        WaitFor(GameState.CharacterDetailsPanel);
        // Gaps of 0 to 7 frames between leaving and returning let the new show begin at a
        // different moment of the loading in each round.
        for (var frames = 0; frames < 8; frames++)
        {
            CharacterUi.LeaveShow();
            Game.App.Frames(frames);
            Show.ShowCharacter(CharacterEnum.LILI);
            Game.App.RunUntilIdle();
            Game.App.Run(0.5f);
            // Both the scene and the screen are checked, because a late load of the world could
            // replace the one and leave the other.
            Assert.Equal("LevelCharactorShow", Game.App.Get<Scenes>().Active);
            Assert.Equal(GameState.CharacterDetailsPanel, UIManager.Instance.GetCurrentState());
        }
    }

    [Fact]
    public void OfTwoLevelLoadsUnderWayOnlyTheLaterOneIsPlaced()
    {
        var (loader, parent) = (CharacterLoadManager.Instance, new SceneObject("Parent"));
        loader.LoadCharacterAndInstantiate(CharacterEnum.YZNH, PuzzleName.EightyDaysGlobe, parent, isMy: false);
        loader.LoadCharacterAndInstantiate(CharacterEnum.LILI, PuzzleName.EightyDaysGlobe, parent, isMy: false);
        // Waits for both loads, the model that is placed and the bundle of the earlier request.
        // The short run after it gives the outdated load time to place its model, if it wrongly
        // did.
        Game.App.RunUntil(() => loader.CurrentGameObject != null && AssetProvider.IsLevelDownloaded("yznh"));
        Game.App.Run(0.2f);

        Assert.StartsWith("LILI", Assert.Single(parent.Children).Name, StringComparison.Ordinal);
        // The model stands at a place of its own for the level and not at the origin where it
        // would be without one.
        Assert.NotEqual(Vector3.Zero, parent.Children[0].Position);
    }

    [Fact]
    public void EveryCharacterHasItsModelPortraitsAndIcons()
    {
        // With the simulated path the assets are there at once. The checks below rely on that and
        // read results right after each call, without running the app.
        AssetProvider.Instance.UseSimulatedPath = true;
        foreach (var data in Characters.AllCharacterDatas)
        {
            // Characters of levels come in two forms, the others have just the one without a form.
            CharacterForm[] forms = data.IsLevelCharacter ? [CharacterForm.First, CharacterForm.Second] : [CharacterForm.None];
            foreach (var form in forms)
            {
                SceneObject? model = null;
                // The callback sets the model before the call returns, or the next line would fail
                // on null.
                CharacterLoadManager.Instance.LoadCharacterAndInstantiate(
                    data.CharacterEnum, form, new SceneObject("Parent"), (made, _) => model = made, false, default,
                        Quaternion.Identity, Vector3.One);
                Assert.Equal("Greet", model!.GetBelow<Animator>()!.Current.Name);
                Assert.NotNull(IconManager.Instance.GetSpriteByIconId(data.GetPieceIconIdAndGoodsType(form).IconId));
                string[] pictures =
                [
                    CharacterPictures.Card(data, form), CharacterPictures.Header(data, form), CharacterPictures.Bust(data, form),
                    CharacterPictures.FullBody(data, form), CharacterPictures.GrayCard(data), CharacterPictures.GrayBust(data),
                ];
                Assert.All(pictures, name => Assert.NotNull(SpriteOf(name)));
            }

            // The grey constellation belongs to the character and not to a form, so it is checked
            // once for each character.
            Assert.NotNull(CharacterStarRoadManager.Instance.GetConstellationSprites(data.Id).Gray);
        }

        static Sprite? SpriteOf(string name)
        {
            Sprite? found = null;
            BrenAssetBundleManager.GetAsset<Sprite>(name, sprite => found = sprite);
            return found;
        }
    }
}
