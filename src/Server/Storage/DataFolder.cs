using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Qel.Server;

/// <summary>Another server works on the same data.</summary>
public sealed class DataFolderInUseException(string folder, Exception inner) : IOException($"Another game uses {folder}.", inner);

/// <summary>The folder that one server has to itself, with the certificate that its clients trust.</summary>
internal sealed class DataFolder : IDisposable
{
    private const UnixFileMode OwnersFile = UnixFileMode.UserRead | UnixFileMode.UserWrite;
    private const UnixFileMode OwnersFolder = OwnersFile | UnixFileMode.UserExecute;

    /// <summary>What Linux, macOS and Windows say when another program holds a file.</summary>
    private static readonly int[] _taken = [11, 35, unchecked((int)0x80070020)];

    private readonly FileStream _lock;

    private DataFolder(string path, FileStream claim)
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

        var claim = Claim(path);
        try
        {
            return new DataFolder(path, claim);
        }
        catch
        {
            claim.Dispose();
            throw;
        }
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

    /// <summary>The system lets go of the file however the program ends.</summary>
    private static FileStream Claim(string path)
    {
        try
        {
            return new FileStream(System.IO.Path.Combine(path, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException e) when (_taken.Contains(e.HResult))
        {
            throw new DataFolderInUseException(path, e);
        }
    }

    private void WriteCertificate(string certificate)
    {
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
            new DateTimeOffset(2000, 1, 1, 0, 0, 0, TimeSpan.Zero), new DateTimeOffset(2100, 1, 1, 0, 0, 0, TimeSpan.Zero));

        File.Delete(KeyFile);
        using (var file = new FileStream(KeyFile, KeyFileOptions()))
            file.Write(certificate.Export(X509ContentType.Pfx));
        return X509CertificateLoader.LoadPkcs12FromFile(KeyFile, password: null);
    }

    private static FileStreamOptions KeyFileOptions()
    {
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = OwnersFile;
        return options;
    }
}
