using System.Text.Json;

namespace HVPlugins;

/// <summary>Saves one object in a file, as JSON. The reader names the object's type, so a file can't create objects of other types.</summary>
public static partial class Util
{
    /// <summary>Keeps the previous object too, which is read when the newest file is damaged.</summary>
    public static bool WriteObjectToStorage<T>(T obj, string fileName) => Try($"Can't save {fileName}", () =>
        SafeFile.Write(fileName, JsonSerializer.SerializeToUtf8Bytes(obj, JsonOptions.Default), keepPrevious: true));

    /// <summary>Null when there is no such file, or no such object in it.</summary>
    public static T? ReadObjectFromStorage<T>(string fileName) where T : class => SafeFile.Read(fileName, ReadObject<T>);

    /// <summary>Deletes the previous object too, or the next read would bring it back.</summary>
    public static void DeleteObjectFromStorage(string fileName) =>
        Try($"Can't delete {fileName}", () => SafeFile.Delete(fileName));

    /// <summary>Bytes after the object are ignored.</summary>
    public static T? ReadObject<T>(byte[] bytes) where T : class => Try("Failed to read object", null, () =>
    {
        var reader = new Utf8JsonReader(bytes, new() { AllowMultipleValues = true });
        return JsonSerializer.Deserialize<T>(ref reader, JsonOptions.Default);
    });
}
