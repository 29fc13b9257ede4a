namespace Quorvanel;

/// <content>The waiting room, where the members are between two rounds.</content>
public abstract partial class LogicBase
{
    protected static PanelHUD Hud => PanelHUD.Instance;

    /// <summary>The whole stay in the room, from a dark screen on. It ends only if something in it has failed.</summary>
    public virtual IEnumerator<Wait> Run()
    {
        Player.RefreshPlayerProfile();
        for (var isRound = status == GameStatus.Playing; ; isRound = !isRound)
        {
            var loop = RoomTasks.Start(isRound ? StartGameLogic() : StartWaitingRoomLogic());
            yield return loop;
            if (loop.HasFailed)
                yield break;
        }
    }

    /// <summary>Darkens the screen. Wait for the answered task.</summary>
    protected static GameTask FadeOut() => PanelsManager.GetUIPanel<PanelFadeInOut>().DoFadeOut();

    protected static GameTask FadeIn() => PanelsManager.GetUIPanel<PanelFadeInOut>().DoFadeIn();

    /// <summary>Shows the HUD, in the layout that it has been given, in the place of all other panels.</summary>
    protected static void ShowHud()
    {
        PanelsManager.HideAllUIPanels();
        PanelsManager.ShowUIPanel<PanelHUD>();
    }

    /// <summary>Ends on a dark screen when a round has begun.</summary>
    private IEnumerator<Wait> StartWaitingRoomLogic()
    {
        EnterWaitingRoom();
        yield return FadeIn();
        while (status != GameStatus.Playing)
        {
            DropStaleStatus();
            if (!Player.IsKilled && Player.position.Y <= 0)
                Player.killedBy = Player.identify;
            if (Player is { IsKilled: true, isDead: false })
                DieInWaitingRoom();
            if (Player.isDead && !PanelsManager.GetUIPanel<PanelDead>().active)
                yield return RoomTasks.Start(RespawnInWaitingRoom());
            else
                yield return Wait.EndOfFrame;
        }
        yield return FadeOut();
        if (Player.IsKilled)
            Player.OnRevive();
        VEAudioPlayer.instance?.StopAllAudios();
    }

    private void EnterWaitingRoom()
    {
        status = GameStatus.Idle;
        Player.OnRevive();
        SetPlayerStandOnMap(StandOnMapCategory.WaitingRoom);
        VEPlayerData.SavePlayerData(force_update: false);
        Player.canCraft = Player.canFly = Player.isForceFlying = false;
        PanelsManager.HideAllUIPanels();
        Hud.ShowHUDForWaitingRoom(GetWaitingRoomExtraButton());
        ShowHud();
    }

    private static void DieInWaitingRoom()
    {
        if (Player.appearance == null)
            Player.SetAppearanceProfile(ignorePet: false);
        Player.OnDead();
        PanelsManager.HideAllUIPanels();
        PanelsManager.ShowUIPanel<PanelDead>();
    }

    private IEnumerator<Wait> RespawnInWaitingRoom()
    {
        yield return FadeOut();
        Player.OnRevive();
        if (_homeMap is { map: var home })
            Spawn(home, home.spawnPosition);
        ShowHud();
        yield return FadeIn();
    }
}
