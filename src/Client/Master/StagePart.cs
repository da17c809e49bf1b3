namespace Qel.Client.App;

/// <summary>What a row of a stage is about.</summary>
internal enum StagePart
{
    Map,
    Lane,
    Tower,
    Cannon,
    Gimmick,
    Forbidden,
}
