namespace Qel.Client.App;

/// <summary>Why a battle can't go on.</summary>
public enum MstBattleErrorEnum
{
    Title,
    GameFinished,
    AudienceFull,
    Fatal,
    OffLine,
    UnknownRoomAudience,
    UnknownRoomPlayer,
}
