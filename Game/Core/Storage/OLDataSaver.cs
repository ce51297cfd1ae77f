namespace Game;

/// <summary>Keeps whole records in files of the data folder.</summary>
public static class OLDataSaver
{
    public static void WriteToBinaryFile<T>(string path, T record)
        where T : class => Files.Write(path, RecordWriter.Write(record));

    /// <summary>The record in a file; null where there is none or it is damaged, and then a copy is set aside.</summary>
    public static T? ReadFromBinaryFile<T>(string path)
        where T : class
    {
        var record = Files.ReadBytes(path) is { } bytes ? RecordReader.Read<T>(bytes) : null;
        if (record is null && Files.Has(path))
        {
            Files.SetAside(path, $"it holds no {typeof(T).Name}");
        }
        return record;
    }
}
