namespace Qel.Client.App;

/// <summary>Where the panels of a slot stand among those of all players.</summary>
internal static class SlotPlaces
{
    /// <summary>0 for the local player, 1 for his partner, 2 and 3 for the others; null for a slot without a player.</summary>
    public static int? Of(PlayerType playerType, bool isDouble)
    {
        var game = GameManager.Instance;
        if (playerType == game.MyPlayerType)
            return 0;

        var isSecond = playerType is PlayerType.PType_Home02 or PlayerType.PType_Visitor02;
        if (GameManager.GetTeamType(playerType) == game.MyTeam)
            return isDouble ? 1 : null;
        return !isSecond ? 2 : isDouble ? 3 : null;
    }

    /// <summary>The partner's panels stand small in the lower right corner: his hand above this line, his gauge below it.</summary>
    public static void PutPartner(Element panel, bool isBelow)
    {
        panel.Anchor = Anchor.LowerRight;
        panel.Rect.Pivot = new(0.5f, isBelow ? 1 : 0);
        (panel.X, panel.Y) = (-165, 32);
        panel.Transform.LocalScale = new(0.5f, 0.5f, 1);
    }
}
