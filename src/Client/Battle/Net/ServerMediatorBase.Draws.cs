using Status = Qel.Client.App.DrawReqStatus.Status;

namespace Qel.Client.App;

/// <summary>The local player's draws under way. Each is known by its unit and its registration.</summary>
public abstract partial class ServerMediatorBase
{
    private readonly List<DrawReqStatus> _drawreqlist = [];

    /// <summary>The draw has been announced and may be taken back or carried out.</summary>
    public bool IsExistRegistDrawStatus(int unitNo, int registId) =>
        _drawreqlist.Exists(draw => draw.Is(unitNo, registId) && draw.ReqStatus == Status.Regist);

    public void ClearRegistDrawStatus(int unitNo, int registId)
    {
        if (_drawreqlist.Find(draw => draw.Is(unitNo, registId)) is { } draw)
            _drawreqlist.Remove(draw);
    }

    public void ClearDirectExecDrawStatus(int unitNo) => _drawreqlist.RemoveAll(draw => draw.UnitNo == unitNo);

    // The order of a request has been applied: the draw moves on. False when no single draw waited for it.
    public bool SetRegistDrawStatus(int unitNo, int registId) => Move(unitNo, registId, Status.RegistReq, Status.Regist);

    public bool SetUnRegistDrawStatus(int unitNo, int registId) => Finish(unitNo, registId, Status.UnregistReq);

    public bool SetExecDrawStatus(int unitNo, int registId) => Finish(unitNo, registId, Status.ExecReq);

    public bool SetDirectExecDrawStatus(int unitNo, int registId) => Finish(unitNo, registId, Status.DirectExecReq);

    /// <summary>The server has refused a draw: its unit stops waiting for it.</summary>
    public void RecvServerOrderRequestFailed(ServerOrderDrawRequestFailed order)
    {
        if (SetDirectExecDrawStatus(order.DrawInfo.UnitNo, order.DrawInfo.RegistId))
            TellDrawRequestFailed(order.DrawInfo.UnitNo);
    }

    /// <summary>The connection was lost: a draw of which the server knows nothing never got there.</summary>
    public void DropLostDraws()
    {
        foreach (var lost in _drawreqlist.FindAll(draw => draw.ReqStatus == Status.DirectExecReq && !IsOrdered(draw)))
        {
            _drawreqlist.Remove(lost);
            TellDrawRequestFailed(lost.UnitNo);
        }
    }

    // A request goes out: false when it may not.
    protected bool ReqRegistDrawStatus(int unitNo, int registId) => Begin(unitNo, registId, Status.RegistReq);

    protected bool ReqUnRegistDrawStatus(int unitNo, int registId) =>
        Move(unitNo, registId, Status.Regist, Status.UnregistReq);

    protected bool ReqExecDrawStatus(int unitNo, int registId) => Move(unitNo, registId, Status.Regist, Status.ExecReq);

    protected bool ReqDirectExecDrawStatus(int unitNo, int registId) => Begin(unitNo, registId, Status.DirectExecReq);

    internal static void TellDrawRequestFailed(int unitNo)
    {
        if (GameManager.Instance.GetUnitBase(unitNo) is UnitDrawBase { DrawCtrl: { } control })
            control.DrawRequestFailed();
    }

    private bool IsOrdered(DrawReqStatus draw) =>
        _orderlist.OfType<DrawOrder>().Any(order => draw.Is(order.DrawInfo.UnitNo, order.DrawInfo.RegistId));

    private bool Begin(int unitNo, int registId, Status status)
    {
        if (_drawreqlist.Exists(draw => draw.Is(unitNo, registId)))
            return false;

        _drawreqlist.Add(new(unitNo, registId, status));
        return true;
    }

    private bool Move(int unitNo, int registId, Status from, Status to)
    {
        if (_drawreqlist.Find(draw => draw.Is(unitNo, registId) && draw.ReqStatus == from) is not { } draw)
            return false;

        draw.ReqStatus = to;
        return true;
    }

    private bool Finish(int unitNo, int registId, Status from) =>
        _drawreqlist.RemoveAll(draw => draw.Is(unitNo, registId) && draw.ReqStatus == from) > 0;
}
