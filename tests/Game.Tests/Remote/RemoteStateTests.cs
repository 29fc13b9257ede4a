/*
 * Feeds the regular states, looks and profiles of the far player Ann into the game and checks how
 * her figure follows. Tests change _ann.State and send it, then read Ann, which is the
 * RemotePlayer that this game shows, or the calls noted by the WatchedGame. Movement is tested
 * frame by frame with states that arrive late; deaths are tested by the difference between one
 * state and the next. Looks name skins and crafted things by id, and their contents come
 * separately in a profile, so the order of Wear and OnRemotePlayerRefreshed matters. Standing
 * blocks in Disguise also change the map.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

/// <summary>Another player walks, looks around, dies and is revived.</summary>
[Collection(GameScene.Name)]
public sealed class RemoteStateTests : IDisposable
{
    private const float Frame = 1f / Time.FramesPerSecond;

    private readonly Playground _ground = new();
    private readonly WatchedGame _game = WatchedGame.Play(GameIds.Disguise);
    private readonly FarPlayer _ann;

    public RemoteStateTests()
    {
        _ann = new FarPlayer(_ground, "Ann");
        _game.Calls.Clear();
    }

    private RemotePlayer Ann => _ann.Shown;

    public void Dispose() => _ground.Dispose();

    [Fact]
    public void ARemotePlayerWhoWasFarBehindArrivesSoonAndStopsThere()
    {
        _ann.State.position.X += 10;
        _ann.Send();
        _ground.Scene.Run(0.5);
        // After half a second at most 1 of the 10 blocks may be missing, and Ann may not have gone
        // past the goal. After 1.2 seconds she stands exactly on it.
        Assert.InRange(_ann.State.position.X - Ann.position.X, 0, 1);
        _ground.Scene.Run(0.7);
        Assert.Equal((_ann.State.position, 0), (Ann.position, Ann.velocity));
    }

    [Theory]
    [InlineData(1.3f)]
    [InlineData(5f)]
    [InlineData(15f)]
    public void ARemotePlayerMovesSmoothlyWhenStatesArriveUnevenly(float speed)
    {
        // A state is due every 12 frames and arrives 0 to 6 frames late. A fixed seed repeats the
        // same delays in each run.
        const int FramesPerState = 12, LatestFrames = 6;
        var random = new Random(3);
        var start = _ann.State.position;
        List<float> speeds = [];
        for (var (frame, sent, due) = (0, 1, 0); frame < 600; frame++)
        {
            if (frame == due)
            {
                // The first state has time 0 and a place 12 frames ahead. From then on, place and
                // time grow by 12 frames per state, so the sent movement is perfectly even and
                // only its arrival is not.
                _ann.State.position = start + Vector3.UnitX * (speed * sent * FramesPerState * Frame);
                _ann.State.lapsedTime = (sent - 1) * FramesPerState * Frame;
                _ann.Send();
                // Counted from the plan and not from the last arrival, so delays do not add up:
                // the second state comes in frames 12 to 18, the third in 24 to 30.
                due = sent++ * FramesPerState + random.Next(LatestFrames + 1);
            }
            _ground.Step();
            speeds.Add(Ann.velocity);
        }

        // The first 120 frames are left out, because the figure still has to get up to speed.
        Assert.All(speeds.Skip(120), shown => Assert.InRange(shown / speed, 0.8f, 1.2f));
        var place = start.X + speed * (600 + FramesPerState) * Frame;
        // Divided by the speed, the distance becomes the delay in seconds, so one range fits all
        // three speeds.
        Assert.InRange((place - Ann.position.X) / speed, 0.15, 0.3);
    }

    [Fact]
    public void AFallingPlayerIsShownNearbyAndNotInTheGround()
    {
        const int FramesPerState = 12, LatestFrames = 6;
        const float Gravity = 20, MaxSpeed = 15;
        var (random, ground) = (new Random(3), _ann.State.position);
        // The fall reaches 15 blocks a second after 0.75 seconds and 5.6 blocks. The remaining
        // 34.4 blocks take 2.3 seconds more, and then the place stays on the ground.
        var (place, speed, due) = (ground + Vector3.UnitY * 40, 0f, 0);
        Queue<(int Frame, Vector3 Place)> states = [];
        // The first state jumps up 40 blocks, which must not be shown as a flight. The flag is
        // taken away after that one state.
        _ann.State.bool_values2 = NetworkMsgPlayerRegularData.InstantMove;
        for (var frame = 0; frame < 300; frame++)
        {
            speed = MathF.Min(speed + Gravity * Frame, MaxSpeed);
            place.Y = MathF.Max(place.Y - speed * Frame, ground.Y);
            if (frame % FramesPerState == 0)
                states.Enqueue((due = Math.Max(due, frame + random.Next(LatestFrames + 1)), place));
            while (states.TryPeek(out var next) && next.Frame <= frame)
            {
                _ann.State.position = states.Dequeue().Place;
                _ann.State.bool_values = next.Place.Y > ground.Y ? (byte)0 : NetworkMsgPlayerRegularData.Grounding;
                // The sender's clock goes on by 12 frames per state, however late the state
                // arrives.
                _ann.State.lapsedTime += FramesPerState * Frame;
                _ann.Send();
                _ann.State.bool_values2 = 0;
            }
            _ground.Step();
            // The first state can be 6 frames late, so there may be nothing to compare before
            // that. Later the figure may hang up to 2 blocks behind, but hardly below the true
            // place.
            if (frame > LatestFrames)
                Assert.InRange(Ann.position.Y - place.Y, -0.1f, 2);
            Assert.InRange(Ann.position.Y, ground.Y - 0.01f, float.MaxValue);
        }
        Assert.Equal(place, Ann.position);
    }

    [Fact]
    public void APlayerOnAnotherMapIsHiddenWithThePetAndReappearsAtOnce()
    {
        _ann.Wear(new NetworkMsgPlayerAppearancePlayer { mobPet = "Pig" });
        _ann.StandOn(StandOnMapCategory.WaitingRoom);
        Assert.Equal(RemotePlayer.OutOfSight, Ann.position);
        // A line up through the place where Ann stood. The filter accepts everyone, so null means
        // that nothing was left there to be hit.
        var throughThePlace = new Segment(new Ray(_ann.State.position, Vector3.UnitY), 1);
        Assert.Null(PlayersManager.GetHitPlayerInformation(throughThePlace, _ => true));

        _ann.StandOn(StandOnMapCategory.Game);
        Assert.Equal(_ann.State.position, Ann.position);
        Assert.Equal(["Ann is back"], _game.Calls);
    }

    [Fact]
    public void ADeathCountsOnceAndARevivalBringsThePlayerBack()
    {
        var me = _ground.Player.identify;
        _ann.State.game_data = new() { killedBy = me, killed = 2, gameRelatedData = [7] };
        _ann.Do();
        // The death is still in the data but the count went from 2 to 1. Nothing is noted a second
        // time, and Ann.killed takes the lower number.
        _ann.State.game_data = new() { killedBy = me, killed = 1 };
        _ann.Do();
        Assert.Equal(["Ann +2", $"{me} +1", $"{me} killed Ann", "Ann tells 7"], _game.Calls);
        Assert.Equal((1, 1), (_ground.Player.killed, Ann.killed));
        Assert.Equal("[FF5555]You killed[-] Ann", _ground.Messages[^1]);
        Assert.Equal(0.4, Ann.boundingBox.Size.Y, 0.01);
        Assert.NotNull(Ann.tpvController.PlayingEmotion);

        // A state without game data means that the player is alive again, which also ends the
        // dying pose.
        _ann.State.game_data = null;
        _ann.Do();
        Assert.Equal((false, null, "Ann is back"), (Ann.IsKilled, Ann.tpvController.PlayingEmotion, _game.Calls[^1]));
    }

    [Fact]
    public void WhatHappenedBeforeAPlayerCameBackIsNotCountedAgain()
    {
        PlayersManager.OnRemotePlayerDisconnected("Ann");
        PlayersManager.OnRemotePlayerConnected("Ann", new NetworkMsgPlayerData(), null);
        var me = _ground.Player.identify;
        // This is the first count known of the new RemotePlayer. It is taken over as 2 without a
        // "+2" and without a kill for the local player, though the death itself is still told and
        // shown.
        _ann.State.game_data = new() { killedBy = me, killed = 2 };
        _ann.Wear(new NetworkMsgPlayerAppearancePlayer());
        Assert.Equal([$"{me} killed Ann", "Ann is back"], _game.Calls);
        Assert.Equal((0, 2, true), (_ground.Player.killed, Ann.killed, Ann.IsKilled));
        Assert.NotNull(Ann.tpvController.PlayingEmotion);

        // From here on there is a number to compare with, so 3 after 2 counts as one.
        _ann.State.game_data = new() { killedBy = me, killed = 3 };
        _ann.Do();
        Assert.Equal("Ann +1", _game.Calls[^1]);
    }

    [Fact]
    public void KillsAreRememberedAlsoIfTheyArriveInTheWaitingRoom()
    {
        _ann.State.game_data = new() { killed = 1, condition = new PlayerCondition { health = 30 } };
        _ann.Do();
        _ann.State.game_data = new() { killed = 2, condition = new PlayerCondition { health = 100 } };
        // In the waiting room the kills of the last state are taken over, while its full health is
        // not. The remembered condition therefore mixes 30 from the first state with 2 from the
        // second.
        _ann.StandOn(StandOnMapCategory.WaitingRoom);
        var condition = _game.Conditions["Ann"]!;
        Assert.Equal((30f, (short)2), (condition.health, condition.killed));
    }

    /// <summary>
    /// A null line stands for a game that must say nothing about the death.
    /// </summary>
    public static TheoryData<GameRules, string?> LinesAboutADeath => new()
    {
        { new GameRules(), "Ann [FF5555]died[-]" },
        { new MurderMysteryRules(), "Ann [FF5555]just got killed[-]" },
        { new ImpostorRules(strike: () => false), null },
    };

    /// <summary>
    /// The rows hold rules objects, so they are made when the test runs and not while tests are
    /// being discovered.
    /// </summary>
    [Theory]
    [MemberData(nameof(LinesAboutADeath), DisableDiscoveryEnumeration = true)]
    public void TheGameModeDecidesWhatTheFeedShowsOfADeath(GameRules rules, string? line)
    {
        WatchedGame.Play(GameIds.Parkour, rules);
        var before = _ground.Messages.Count;
        _ann.State.bool_values2 = NetworkMsgPlayerRegularData.DeadWaitingRoom;
        _ann.Do();
        // SingleOrDefault gives null if no line was added and throws if there were several, so
        // each row also checks the number of lines.
        Assert.Equal(line, _ground.Messages.Skip(before).SingleOrDefault());
    }

    [Fact]
    public void SmallChangesOfALookKeepTheFigureAndItsDance()
    {
        var skin = ItemSkinsManager.GetAllLocalSkins(ItemSkin.PlayerKind)[1];
        _ann.Do(new NetworkMsgPlayerPlayEmotion { id = EmoteClips.FirstDance, looped = true });
        // A new skin and a helmet arrive during a looped dance and must not stop it.
        _ann.Wear(new NetworkMsgPlayerAppearancePlayer { skin = skin.name, helmet = 624 });
        var figure = Assert.IsType<MobPlayer>(Ann.tpvController.Avatar.Model);
        Assert.Equal((skin.skin, 624), (figure.skinTexture, figure.ArmorH?.id));
        Assert.NotNull(Ann.tpvController.PlayingEmotion);

        // The skin and helmet are gone from this look and the first three scale numbers are new.
        // The same model object must be changed, since a new one would lose the dance.
        _ann.Wear(new NetworkMsgPlayerAppearancePlayer { scale = "1.5,1.5,1.5,1,1,1,1,1,1,1,1,1" });
        Assert.Same(figure, Ann.tpvController.Avatar.Model);
        Assert.Equal(1.5f, figure.ScaleH.Y);
        Assert.NotNull(Ann.tpvController.PlayingEmotion);
    }

    [Fact]
    public void ADanceBeginsWhileTheFigureArrivesAndEndsWhenItWalksAgain()
    {
        _ann.State.position.X += 1;
        // The movement and the dance come in one message. The figure is still walking to its
        // place, and that walk must not end the dance; a later change of position does.
        _ann.Do(new NetworkMsgPlayerPlayEmotion { id = EmoteClips.FirstDance, looped = true });
        Assert.NotEqual(0, Ann.velocity);
        _ann.Do();
        _ground.Scene.Run(1);
        Assert.Equal((EmoteClips.FirstDance, 0), (Ann.tpvController.PlayingEmotion, Ann.velocity));

        _ann.State.position.X += 1;
        _ann.Do();
        Assert.Null(Ann.tpvController.PlayingEmotion);
    }

    [Fact]
    public void AnOwnSkinIsWornAndSharedOnlyIfItsOwnerAllowsIt()
    {
        var image = Images.EncodePng(ItemSkinsManager.GetDefaultSkin(ItemSkin.PlayerKind)!.skin);
        var own = new NetworkMsgSkin { mob = ItemSkin.PlayerKind, name = "own", bytes = image };
        // The image has to be known under its name before a look can wear it.
        PlayersManager.OnRemotePlayerRefreshed("Ann", new NetworkMsgPlayerData { skinsCustomized = [own] });
        _ann.Wear(new NetworkMsgPlayerAppearancePlayer { skin = "own" });
        Assert.Null(Ann.GetSkinForExport());

        // Wearing the skin needs no permission, but handing it out does: it was null above, and
        // with this flag it is the very texture that the figure wears.
        _ann.State.bool_values2 = NetworkMsgPlayerRegularData.SharingSkins;
        _ann.Do();
        Assert.Same(((MobPlayer)Ann.tpvController.Avatar.Model!).skinTexture, Ann.GetSkinForExport()!.skin);
    }

    [Fact]
    public void ATrailThatItsOwnerEditsChangesAtOnce()
    {
        _ann.Wear(new NetworkMsgPlayerAppearancePlayer { tail = 101 });
        foreach (var content in (string[])["0,0.5,30,0", "0,0.5,30,0,14,1"])
        {
            // The id stays 101 and Ann sends no new look, so the worn trail itself must take the
            // new content. The second text has two numbers more, and both must come back as they
            // were sent.
            var profile = new NetworkMsgPlayerData { tailCustomized = new NetworkMsgTail { id = 101, content = content } };
            PlayersManager.OnRemotePlayerRefreshed("Ann", profile);
            var tail = Assert.IsType<ItemTail3rd>(((MobPlayer)Ann.tpvController.Avatar.Model!).equipedTail);
            Assert.Equal(content, tail.ToContent());
        }
    }

    /// <summary>In some games, every player has the classic figure.</summary>
    [Fact]
    public void AnOwnSkinTravelsWithWhateverFigureIsChosen()
    {
        _ground.Scene.Finish(VEPlayerData.LoadPlayerData());
        var skin = ItemSkinsManager.AddSkinCustomized(ItemSkin.PlayerKind, PanelCraftSkinUtils.CreateBlankSkin())!;
        VEPlayerData.SetMobSkin(skin.mob, skin.name);
        // The skin belongs to the classic kind while the modern figure is chosen. The profile must
        // carry it all the same.
        VEPlayerData.Profile.Type = ModelType.Modern;
        var profile = new NetworkMsgPlayerData();
        profile.InitNetworkMsgPlayer();

        Assert.Equal(skin.name, Assert.Single(profile.skinsCustomized!).name);
    }

    [Fact]
    public void CraftedThingsAreVisibleToTheOtherPlayers()
    {
        _ground.Scene.Finish(VEPlayerData.LoadPlayerData());
        var (weapon, helmet) = (ItemWeaponsManager.CreateWeaponCrafted(), ItemCraftedArmorsManager.CreateHelmetCrafted());
        foreach (var data in (ItemCraftedData[])[weapon.Weapon.data, helmet.Helmet.data])
        {
            data.AddBlock(data.min_block, Color.White);
            data.mesh = data.CreateItemCraftedMesh();
        }
        VEPlayerData.Weapon = weapon.id;
        VEPlayerData.Profile.Helmet = helmet.id;
        _ann.State.equipedItem = ItemsManager.ItemToStringId(weapon);
        _ann.Wear(new NetworkMsgPlayerAppearancePlayer { helmet = helmet.id });
        // Both ids exist among the local player's own things, yet Ann must not get those. She
        // wears nothing until her profile brings the contents.
        Assert.Equal((null, null), (Ann.equipedItem, ((MobPlayer)Ann.tpvController.Avatar.Model!).ArmorH));
        SendOwnProfileAsAnns(until: () => Ann.equipedItem != null);
        Assert.IsType<ItemCraftedHelmetRemote>(((MobPlayer)Ann.tpvController.Avatar.Model!).ArmorH);

        VEPlayerData.Profile.Type = ModelType.CustomBody;
        var body = ItemDeformationsManager.CreateDeformation(is_4_legs: true);
        var trunk = body.BodyParts[BodyPartEnum.Body];
        trunk.AddBlock(trunk.min_block, Color.White);
        body.DeformationData.Bake();
        VEPlayerData.Profile.Deformation = body.RecordId!;
        // The same order for a crafted body: the look alone gives no model, and the profile sent
        // below supplies it.
        _ann.Wear(ProfileAppearance.Create(ignorePet: true)!);
        Assert.Null(Ann.tpvController.Avatar.Model);
        SendOwnProfileAsAnns(until: () => Ann.tpvController.Avatar.Model != null);
    }

    [Fact]
    public void APlayerWearsTheOwnVersionOfASkinThatOthersHaveToo()
    {
        _ground.Scene.Finish(VEPlayerData.LoadPlayerData());
        var skin = PanelCraftSkinUtils.CreateBlankSkin();
        Assert.NotNull(ItemSkinsManager.AddSkinCustomized(ItemSkin.PlayerKind, skin, "bought"));
        // Both players own a skin with the same name. Ann must wear the version that was sent for
        // her, not the local one.
        ItemSkinsManager.AddOrUpdateRemoteSkin(
            "Ann", new NetworkMsgSkin { mob = ItemSkin.PlayerKind, name = "bought", bytes = Images.EncodePng(skin) });

        _ann.Wear(new NetworkMsgPlayerAppearancePlayer { skin = "bought" });

        var sent = ItemSkinsManager.GetRemoteSkin("Ann", ItemSkin.PlayerKind, "bought")!;
        Assert.Same(sent.skin, ((MobPlayer)Ann.tpvController.Avatar.Model!).skinTexture);
    }

    [Fact]
    public void AStandingBlockFillsOnlyAnEmptyCellAndLeavesNothingBehind()
    {
        Playground.PlayDisguise();
        var (cell, floor) = (Playground.Start + new Vector3i(2, 0, 2), Playground.Start + Vector3i.down);
        _ann.Wear(new NetworkMsgPlayerAppearanceStaticBlock { id = BlockId.Planks, blockPos = cell });
        Assert.Equal((BlockId.Planks, cell), (_ground.Map.GetBlock(cell).blockID, Vector3i.Floor(Ann.position)));

        // Ann leaves the first cell, which must become empty, and chooses one that holds stone.
        // The stone must survive both her arrival and her change to a moving block.
        _ann.Wear(new NetworkMsgPlayerAppearanceStaticBlock { id = BlockId.Planks, blockPos = floor });
        _ann.Wear(new NetworkMsgPlayerAppearanceMovingBlock { id = BlockId.Planks });
        Assert.Equal((BlockId.Air, BlockId.Stone), (_ground.Map.GetBlock(cell).blockID, _ground.Map.GetBlock(floor).blockID));

        _ann.Wear(new NetworkMsgPlayerAppearanceStaticBlock { id = BlockId.Planks, blockPos = cell });
        // Leaving the room clears the cell too, or a block without a player would remain.
        PlayersManager.OnRemotePlayerDisconnected("Ann");
        Assert.True(_ground.Map.GetBlock(cell).isEmpty);
    }

    /// <summary>
    /// One row has the right game but a block that does not fill a cell, the other an allowed block
    /// without PlayDisguise.
    /// </summary>
    [Theory]
    [InlineData(true, BlockId.Spring)]
    [InlineData(false, BlockId.Planks)]
    public void ADisguiseOnlyFillsACellInItsOwnGame(bool isDisguiseGame, byte block)
    {
        if (isDisguiseGame)
            Playground.PlayDisguise();
        var cell = Playground.Start + new Vector3i(2, 0, 2);
        _ann.Wear(new NetworkMsgPlayerAppearanceStaticBlock { id = block, blockPos = cell });
        Assert.True(_ground.Map.GetBlock(cell).isEmpty);
    }

    [Theory]
    [InlineData(BlockId.Planks, 2)]
    [InlineData(89, 0)]
    public void AStandingHiderLooksExactlyLikeTheBlock(byte block, int subId)
    {
        Playground.PlayDisguise();
        var cell = Playground.Start + new Vector3i(2, 0, 2);
        var without = LightAround(cell);
        // A real block is put down first as the model, recorded with the light of its chunk, and
        // removed again. A hider in the same cell must give an equal block and equal light, or the
        // others could tell them apart.
        MapsManager.activedMapManager!.SetBlockAndRebuild(cell, new DataBlock(block) { subId = subId });
        var real = (_ground.Map.GetBlock(cell), LightAround(cell));
        MapsManager.activedMapManager.SetBlockAndRebuild(cell, DataBlock.empty);

        _ann.Wear(new NetworkMsgPlayerAppearanceStaticBlock { id = block, subId = subId, blockPos = cell });
        Assert.Equal(real, (_ground.Map.GetBlock(cell), LightAround(cell)));

        _ann.Wear(new NetworkMsgPlayerAppearanceMovingBlock { id = block });
        // No light or shadow may stay behind when the hider walks on.
        Assert.Equal(without, LightAround(cell));
    }

    /// <summary>
    /// Steps one frame before it reads the light of the whole chunk. The hex text is compared by
    /// its content, also inside a tuple, where two arrays would count as different.
    /// </summary>
    private string LightAround(Vector3i cell)
    {
        _ground.Step();
        return Convert.ToHexString(_ground.Map.GetChunk(WorldPosition.ToChunkPosition(cell))!.lightsValues!);
    }

    /// <summary>
    /// Packs the local player's profile and unpacks it again, so that Ann gets copies as if from
    /// the network and not the local objects. Her things do not have to be ready at once, so frames
    /// are stepped until the condition holds, for at most a minute.
    /// </summary>
    private void SendOwnProfileAsAnns(Func<bool> until)
    {
        var profile = new NetworkMsgPlayerData();
        profile.InitNetworkMsgPlayer();
        PlayersManager.OnRemotePlayerRefreshed("Ann", Records.Decode<NetworkMsgPlayerData>(Records.EncodeLZ4(profile)));
        Assert.True(SpinWait.SpinUntil(HasHappened, TimeSpan.FromMinutes(1)));

        bool HasHappened()
        {
            // The step comes before the check, since waiting alone would not move the game on.
            _ground.Step();
            return until();
        }
    }
}
