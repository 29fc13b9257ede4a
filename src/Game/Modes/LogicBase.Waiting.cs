namespace Quorvanel;

/// <content>The waiting room, in which players stay between two rounds.</content>
public abstract partial class LogicBase
{
    protected static PanelHUD Hud => PanelHUD.Instance;

    /// <summary>Whether the local player is dead, and the death screen was closed.</summary>
    protected static bool HasSeenOwnDeath => Player.isDead && !PanelsManager.GetUIPanel<PanelDead>().active;

    /// <summary>Runs the whole stay in the room, starting on a black screen. It only ends after an error.</summary>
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

    /// <summary>Fades the screen to black. The returned task ends when it is black.</summary>
    protected static GameTask FadeOut() => PanelsManager.fade.DoFadeOut();

    protected static GameTask FadeIn() => PanelsManager.fade.DoFadeIn();

    /// <summary>Fades the screen to black, changes something, and fades in again.</summary>
    protected static IEnumerator<Wait> BehindFade(Action change)
    {
        yield return FadeOut();
        change();
        yield return FadeIn();
    }

    /// <summary>Gives the local player a role, and shows a HUD in place of all other panels.</summary>
    /// <param name="role">The player's abilities and appearance. Nothing of the previous role remains.</param>
    internal static void EnterRole(PlayerRole role, HUDLayout layout)
    {
        PanelsManager.HideAllUIPanels();
        Hud.ShowLayout(layout);
        Player.TakeRole(role);
        PanelsManager.ShowUIPanel<PanelHUD>();
    }

    /// <summary>Lets the local player die after being killed by somebody or falling out of the world.</summary>
    /// <returns>Whether the player has died during this call.</returns>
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

    /// <summary>Runs the waiting room until a round begins. It ends on a black screen.</summary>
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
        VEAudioPlayer.instance?.StopAllAudios();
    }

    private void EnterWaitingRoom()
    {
        status = GameStatus.Idle;
        SetPlayerStandOnMap(StandOnMapCategory.WaitingRoom);
        VEPlayerData.SavePlayerData(force_update: false);
        Player.teamId = -1;
        BecomeVisitor();
    }

    private void BecomeVisitor() =>
        EnterRole(PlayerRole.Usual, HUDLayout.WaitingRoom with { Buttons = GetWaitingRoomExtraButton() });

    private void RespawnInWaitingRoom()
    {
        Player.OnRevive();
        if (_homeMap is { map: var home })
            Player.Spawn(home, home.spawnPosition);
        BecomeVisitor();
    }
}
