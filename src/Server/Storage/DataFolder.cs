/*
 * Opens a server's folder so that one process at a time works in it, and supplies the certificate
 * kept there. Open makes the folder, takes the lock, and only then lets the constructor load the
 * key file, or create it if it can't be loaded, and bring the public PEM file in line with it. The
 * lock is held until Dispose. CreateFile needs no open folder, and the database code uses it too.
 */
using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Qel.Server;

/// <summary>The folder that one server has to itself, with the certificate that its clients trust.</summary>
internal sealed class DataFolder : IDisposable
{
    private const UnixFileMode OwnersFile = UnixFileMode.UserRead | UnixFileMode.UserWrite;
    /// <summary>
    /// On a folder, the execute bit is the right to enter it: 700 here, against 600 for files.
    /// </summary>
    private const UnixFileMode OwnersFolder = OwnersFile | UnixFileMode.UserExecute;

    private readonly IDisposable _lock;

    private DataFolder(string path, IDisposable claim)
    {
        Path = path;
        _lock = claim;
        Certificate = LoadCertificate() ?? CreateCertificate();
        WriteCertificate(Certificate.ExportCertificatePem());
    }

    public string Path { get; }

    public X509Certificate2 Certificate { get; }

    /// <summary>The certificate without its key.</summary>
    public string CertificateFile => System.IO.Path.Combine(Path, "certificate.pem");

    private string KeyFile => System.IO.Path.Combine(Path, "certificate.pfx");

    public static DataFolder Open(string path)
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(path);
        else
            Directory.CreateDirectory(path, OwnersFolder);

        // Comes before the certificate is looked for, or two servers starting together could each
        // create one and overwrite the other's.
        var claim = FolderLock.Take(path);
        try
        {
            return new DataFolder(path, claim);
        }
        catch
        {
            // Only a failed start gives the lock back here; otherwise the new object owns it.
            claim.Dispose();
            throw;
        }
    }

    /// <summary>An empty file that nobody else can read, in place of any other.</summary>
    public static FileStream CreateFile(string path)
    {
        // The mode below counts only when a file is created, so an existing one would keep its old
        // rights. CreateNew then fails if another has appeared meanwhile.
        File.Delete(path);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = OwnersFile;
        return new FileStream(path, options);
    }

    /// <summary>Keeps others out of what stands here, also if the folder was made by somebody who didn't care.</summary>
    public void Protect(Action<string> log)
    {
        if (OperatingSystem.IsWindows()) // there the folder is the user's alone
            return;

        try
        {
            File.SetUnixFileMode(Path, OwnersFolder);
            foreach (var file in Directory.GetFiles(Path))
                File.SetUnixFileMode(file, OwnersFile);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            log($"Others may read {Path}: {e.Message}"); // some disks know no rights
        }
    }

    public void Dispose()
    {
        Certificate.Dispose();
        _lock.Dispose();
    }

    private void WriteCertificate(string certificate)
    {
        // An unchanged certificate isn't written again, so a normal start leaves the file alone.
        if (!File.Exists(CertificateFile) || File.ReadAllText(CertificateFile) != certificate)
            File.WriteAllText(CertificateFile, certificate);
    }

    private X509Certificate2? LoadCertificate()
    {
        try
        {
            return X509CertificateLoader.LoadPkcs12FromFile(KeyFile, password: null);
        }
        catch (Exception e) when (e is CryptographicException or IOException)
        {
            // A missing or unreadable key file leads to a new certificate, which clients that hold
            // the former PEM don't know. UnauthorizedAccessException is neither of these types, so
            // a forbidden file ends the start and isn't replaced.
            return null;
        }
    }

    /// <summary>Valid whatever the machine's clock says.</summary>
    private X509Certificate2 CreateCertificate()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var names = new SubjectAlternativeNameBuilder();
        names.AddIpAddress(IPAddress.Loopback);
        names.AddDnsName("localhost");
        var request = new CertificateRequest("CN=Zuv on this machine", key, HashAlgorithmName.SHA256);
        request.CertificateExtensions.Add(names.Build());
        using var certificate = request.CreateSelfSigned(
            DateTimeOffset.UnixEpoch, new DateTimeOffset(2100, 1, 1, 0, 0, 0, TimeSpan.Zero));

        using (var file = CreateFile(KeyFile))
            file.Write(certificate.Export(X509ContentType.Pfx));
        return X509CertificateLoader.LoadPkcs12FromFile(KeyFile, password: null);
    }
}
