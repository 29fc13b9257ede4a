namespace Quorvanel;

/// <content>The waiting room, where the members are between two rounds.</content>
public abstract partial class LogicBase
{
    protected static PanelHUD Hud => PanelHUD.Instance;

    /// <summary>Whether the local player is dead, and the screen that says so has gone.</summary>
    protected static bool HasSeenOwnDeath => Player.isDead && !PanelsManager.GetUIPanel<PanelDead>().active;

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
    protected static GameTask FadeOut() => PanelsManager.fade.DoFadeOut();

    protected static GameTask FadeIn() => PanelsManager.fade.DoFadeIn();

    /// <summary>The task that darkens the screen, changes something, and clears it again.</summary>
    protected static IEnumerator<Wait> BehindFade(Action change)
    {
        yield return FadeOut();
        change();
        yield return FadeIn();
    }

    /// <summary>Gives the local player a role, whole, and shows its HUD in the place of all other panels.</summary>
    /// <param name="role">What the player may do, and looks like. Nothing of the last role remains.</param>
    /// <param name="chooseHud">Chooses the layout: one of the methods of <see cref="PanelHUD"/> that do.</param>
    internal static void EnterRole(PlayerRole role, Action chooseHud)
    {
        PanelsManager.HideAllUIPanels();
        chooseHud();
        Player.TakeRole(role);
        PanelsManager.ShowUIPanel<PanelHUD>();
    }

    /// <summary>Has the local player die if somebody has killed him, or he has fallen out of the world.</summary>
    /// <returns>Whether he has died just now.</returns>
    protected static bool DieIfKilled()
    {
        if (!Player.IsKilled && Player.position.Y <= 0)
            Player.killedBy = Player.identify;
        if (!Player.IsKilled || Player.isDead)
            return false;
        if (Player.appearance == null)
            Player.SetAppearanceProfile(ignorePet: false);
        Player.OnDead();
        PanelsManager.HideAllUIPanels();
        PanelsManager.ShowUIPanel<PanelDead>();
        return true;
    }

    /// <summary>Ends on a dark screen when a round has begun.</summary>
    private IEnumerator<Wait> StartWaitingRoomLogic()
    {
        EnterWaitingRoom();
        yield return FadeIn();
        while (status != GameStatus.Playing)
        {
            DropStaleStatus();
            DieIfKilled();
            if (HasSeenOwnDeath)
                yield return RoomTasks.Start(BehindFade(RespawnInWaitingRoom));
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
        Player.teamId = -1;
        BecomeVisitor();
    }

    private void BecomeVisitor() =>
        EnterRole(PlayerRole.Usual, () => Hud.ShowHUDForWaitingRoom(GetWaitingRoomExtraButton()));

    private void RespawnInWaitingRoom()
    {
        Player.OnRevive();
        if (_homeMap is { map: var home })
            Spawn(home, home.spawnPosition);
        BecomeVisitor();
    }
}
