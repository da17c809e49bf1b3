namespace Qel.Client.App;

/// <summary>Where a draw of the local player stands between request and order.</summary>
public sealed class DrawReqStatus(int unitNo, int drawRegistID, DrawReqStatus.Status status)
{
    /// <summary>Those with Req wait for their order.</summary>
    public enum Status
    {
        None,
        RegistReq,
        Regist,
        UnregistReq,
        Unregist,
        ExecReq,
        Exec,
        DirectExecReq,
        DirectExec,
    }

    public int UnitNo => unitNo;

    public int DrawRegistID => drawRegistID;

    public Status ReqStatus { get; set; } = status;

    public bool Is(int unit, int registration) => unitNo == unit && drawRegistID == registration;
}
